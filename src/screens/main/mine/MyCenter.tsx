/*
 * Puts the member's screen together and owns its reload. useBelongings reads the rights and the
 * car, and this component hands each result to the card that shows it. Pulling down and the retry
 * button in the rights panel share one function, so both show the same spinner.
 */
import { IconHeadset } from '@tabler/icons-react'
import { useState } from 'react'
import { PagedScrollView } from '@/components/list/PagedScrollView'
import { callHotLine } from '@/models/contact'
import { useSelector } from '@/models/useSelector'
import { MineHeaderCard } from './MineHeaderCard'
import { MineNavList } from './MineNavList'
import { MineRightsPanel } from './MineRightsPanel'
import { MineTiles } from './MineTiles'
import styles from './mine.module.css'
import { useBelongings } from './useBelongings'

export default function MyCenter() {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const { selfWash, smooth, vehicle, isUnknown, refresh } = useBelongings(userId)
  const [refreshing, setRefreshing] = useState(false)

  // The spinner is controlled from here and has to be switched off by hand. That line is reached
  // after failed reads too, because refresh turns them into a toast instead of rejecting.
  async function pull() {
    setRefreshing(true)
    await refresh()
    setRefreshing(false)
  }

  return (
    <div className={styles.panel}>
      <PagedScrollView refresherEnabled refresherTriggered={refreshing} refresherRefresh={pull}>
        <MineHeaderCard isUnknown={isUnknown} />
        <MineRightsPanel selfWash={selfWash} smooth={smooth} onReload={pull} />
        <MineTiles vehicle={vehicle} />
        <MineNavList />
      </PagedScrollView>
      <button type="button" className={styles.hotline} aria-label="客服热线" onClick={() => callHotLine()}>
        <IconHeadset stroke={1.6} aria-hidden />
      </button>
    </div>
  )
}
