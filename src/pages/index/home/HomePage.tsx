/*
 * Lays out the home panel around one position. That position feeds both the content and the
 * campaign, and the newest item of the content feeds the count of news reads. Pulling the list
 * down reloads the content, the coupon count and the position together. The campaign popup and the
 * claim dialog stand outside the scroll view, each spread with what its hook returns, so the names
 * in those returns must match the props.
 */
import { useState } from 'react'
import { getOpenId } from '@/api/analytics'
import type { ActivityResource } from '@/api/system'
import { trackEventApi } from '@/api/track'
import { ActCouponPopup } from '@/components/campaign/ActCouponPopup'
import { PagedScrollView } from '@/components/list/PagedScrollView'
import { CustomLogo } from '@/components/parts/CustomLogo'
import { StateView } from '@/components/parts/StateView'
import { updateCouponCountModel } from '@/models/memberRefresh'
import { getState } from '@/models/storeFactory'
import { getDateFormat } from '@/utils/dates'
import { HomeFrame } from './HomeFrame'
import { HomeNewsBlock } from './HomeNewsBlock'
import { HomePositionBar } from './HomePositionBar'
import { HomeUserCard } from './HomeUserCard'
import styles from './home.module.css'
import { jump } from './jump'
import { RightClaimModal } from './RightClaimModal'
import { useCampaign } from './useCampaign'
import { useHomeContent, useNewsReads } from './useHomeContent'
import { useHomePosition } from './useHomePosition'
import { useRightClaim } from './useRightClaim'

/**
 * A resource with id 12 is reported as INDEX_CLUB_12, and a guest as user 0. A failed report is
 * swallowed, since nobody waits for it.
 */
const reportClubTap = ({ name, resourceId }: ActivityResource) =>
  trackEventApi({
    pointNameCn: name,
    pointNameEn: `INDEX_CLUB_${resourceId}`,
    happenTime: getDateFormat(0, 'Y-M-D H:I:S'),
    userId: getState().userModel.userInfo.userId || 0,
    thirdSign: getOpenId(),
  }).catch(() => undefined)

/** What every driver sees first: the nearest station, their own standing, and what the operator offers. */
export default function HomePage() {
  const position = useHomePosition()
  const { resources, failed, newest, reload } = useHomeContent(position.location)
  const reads = useNewsReads(newest)
  const campaign = useCampaign(position)
  const claim = useRightClaim()
  const [refreshing, setRefreshing] = useState(false)

  async function refresh() {
    setRefreshing(true)
    reload()
    // Read from the store at the moment of the pull, not from the render. A guest has no coupons
    // to count, and Promise.all takes the undefined as already done.
    const refreshCoupons = getState().userModel.userInfo.userId ? updateCouponCountModel() : undefined
    // The spinner waits for the coupons and the position, not for reload(). If either fails, the
    // wait ends there and the rejection is swallowed, so that the line below still takes the
    // spinner away.
    await Promise.all([refreshCoupons, position.ask()]).catch(() => undefined)
    setRefreshing(false)
  }

  // After a failure the user card gets an empty banner list and the frame a retry view, whose
  // button runs reload alone.
  return (
    <div className={styles.panel}>
      <PagedScrollView refresherEnabled refresherTriggered={refreshing} refresherRefresh={refresh}>
        <HomeFrame
          position={
            <HomePositionBar
              location={position.location}
              isLocation={position.isLocation}
              onGetLocation={() => position.ask(true)}
              onJump={jump}
            />
          }
          user={<HomeUserCard offline={failed} bannerList={failed ? [] : resources} onJump={jump} />}
          resources={resources}
          onJump={jump}
          onClub={reportClubTap}
          problem={
            failed ? (
              <StateView cause="offline" title="内容加载失败" isPart action={{ text: '重试', run: reload }} />
            ) : undefined
          }
        >
          {newest && <HomeNewsBlock news={newest} readCount={reads.count} onClick={reads.open} />}
          <CustomLogo />
        </HomeFrame>
      </PagedScrollView>
      <ActCouponPopup {...campaign} />
      <RightClaimModal {...claim} />
    </div>
  )
}
