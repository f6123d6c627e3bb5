/*
 * Shows a row of advertising pictures at a single station. The condition is worked out first, then
 * decides both the key of the load and whether anything is drawn.
 */
import { dataOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { getHomePageApi } from '@/api/system'
import { CustomSwiper } from '@/components/list/CustomSwiper'
import { AppImage } from '@/components/pictures/AppImage'
import { openMessageTarget } from '@/models/push'
import { useLoad } from '@/platform/useLoad'
import styles from './order.module.css'

/** The one station that shows them. */
const STATION = 21140
const PLACE = { position: '5', type: '11', lat: 0, lng: 0 }

/** What the operator advertises beside an order; only to signed-in drivers. */
export function OrderBanners({ stationId, userId }: { stationId?: Id; userId?: Id }) {
  // Number makes the ids '21140' and 21140 equal. The result is the userId itself or something
  // falsy, not true.
  const shown = Number(stationId) === STATION && userId
  const { data } = useLoad(shown ? String(userId) : undefined, () => dataOf(getHomePageApi(PLACE)))
  // Tests the condition again, so that data from an earlier load can't show at another station. A
  // failed or empty load leaves no gap on the page.
  if (!shown || !data?.length) return null
  return (
    <div className={styles.banners}>
      <CustomSwiper
        circular
        dataSource={data}
        renderItem={({ name, pictureUrl, isJump, jumpKeyWord }) => (
          <AppImage
            src={pictureUrl}
            alt={name}
            mode="aspectFill"
            className={styles.banner}
            onClick={() => isJump && openMessageTarget(jumpKeyWord)}
          />
        )}
      />
    </div>
  )
}
