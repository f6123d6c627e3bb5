/*
 * Shows the driver's membership and, below it, the banners of the station. An effect dispatches a
 * refresh of the member data for the current user; the result isn't returned but comes back
 * through vipModel, from which the component selects. Until isMemberKnown is set, a skeleton takes
 * the place of the level and the number of benefits.
 */
import { IconGift } from '@tabler/icons-react'
import { useEffect } from 'react'
import type { ActivityResource } from '@/api/system'
import { CustomSwiper } from '@/components/list/CustomSwiper'
import { openBanner } from '@/components/list/openBanner'
import { Card } from '@/components/parts/Card'
import { AppImage } from '@/components/pictures/AppImage'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { enum_tab_type } from '@/constants/tabs'
import { gotoHomePage } from '@/models/homePage'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { useThrottle } from '@/utils/useThrottle'
import styles from './cards.module.css'

/**
 * The void makes the effect return undefined; React would take a returned promise for a faulty
 * cleanup. A failed refresh is swallowed, and the card goes on with what the store holds.
 */
const refresh = () => void getDispatch()({ type: 'vipModel/getUserVipInfo' }).catch(() => undefined)

export function VipInfoAndBanner({ banners }: { banners: ActivityResource[] }) {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const { userVipInfo: member, isMemberKnown } = useSelector(({ vipModel }) => vipModel)
  const openClub = useThrottle(() => gotoHomePage(enum_tab_type.vip))
  // Without a userId there is nobody to ask for. The effect runs again as soon as the id is there
  // or changes.
  useEffect(() => (userId ? refresh() : undefined), [userId])
  // Decides the button. With 2 unclaimed it shows the gift and "2项权益待领取"; with none, level 0 is
  // invited to upgrade and other levels see "我的权益".
  const { unclaimedVipProductCount: unclaimed = 0 } = member
  return (
    <>
      <Card className={styles.member}>
        {isMemberKnown ? (
          <p>
            <b>{member.currentLevelName || '--'}</b>
            享受{member.vipProductCount ?? '--'}项权益
          </p>
        ) : (
          <Skeleton width={140} />
        )}
        <button type="button" onClick={openClub}>
          {unclaimed > 0 && <IconGift stroke={1.8} aria-hidden />}
          {unclaimed > 0 ? `${unclaimed}项权益待领取` : member.currentLevel === 0 ? '升级领权益' : '我的权益'}
        </button>
      </Card>
      {banners.length > 0 && (
        <div className={styles.banners}>
          <CustomSwiper
            circular
            dataSource={banners}
            renderItem={banner => (
              <AppImage src={banner.pictureUrl} alt={banner.name} onClick={() => openBanner(banner)} />
            )}
          />
        </div>
      )}
    </>
  )
}
