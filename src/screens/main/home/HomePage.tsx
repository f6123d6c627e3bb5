/*
 * Puts the home tab together: the position decides which content is loaded, and the content fills
 * the frame. The outcome of the position search also goes to the campaign, which gets a place only
 * after a success. Pulling down asks for the content, the coupon count and the position again. Two
 * dialogs lie above the page, and conditions at the end keep them from showing together.
 */
import { useState } from 'react'
import type { ActivityResource } from '@/api/system'
import { ActCouponPopup } from '@/components/campaign/ActCouponPopup'
import { useCampaign } from '@/components/campaign/useCampaign'
import { PagedScrollView } from '@/components/list/PagedScrollView'
import { CustomLogo } from '@/components/parts/CustomLogo'
import { StateView } from '@/components/parts/StateView'
import { enum_position } from '@/constants/app'
import { enum_tab_type } from '@/constants/tabs'
import { useHasMachineBar } from '@/machine/state/machineBars'
import { updateCouponCountModel } from '@/models/memberRefresh'
import { getState } from '@/models/storeFactory'
import { trackEvent } from '@/models/trackEvent'
import { useSelector } from '@/models/useSelector'
import { HomeFrame } from './HomeFrame'
import { HomeNewsBlock } from './HomeNewsBlock'
import { HomePositionBar } from './HomePositionBar'
import { HomeUserCard } from './HomeUserCard'
import styles from './home.module.css'
import { jump } from './jump'
import { RightClaimModal } from './RightClaimModal'
import { useHomeContent, useNewsReads } from './useHomeContent'
import { useHomePosition } from './useHomePosition'
import { useRightClaim } from './useRightClaim'

/**
 * The English name carries the resource's id, so a banner with id 12 is reported as INDEX_CLUB_12.
 */
const reportClubTap = ({ name, resourceId }: ActivityResource) =>
  trackEvent({ pointNameCn: name, pointNameEn: `INDEX_CLUB_${resourceId}` })

export default function HomePage() {
  const position = useHomePosition()
  const content = useHomeContent(position.location)
  const { resources, failed, newest } = content
  const reads = useNewsReads(newest)
  // The panel stays mounted while another tab is in front, so the campaign popup needs this check
  // to stay off the other tabs.
  const isChosen = useSelector(({ bottomTabModel }) => bottomTabModel.currentTabItem.value === enum_tab_type.main)
  const campaign = useCampaign({
    position: enum_position.HOME,
    search: position.outcome === 'pending' ? undefined : position.outcome,
    place: position.outcome === 'succeeded' ? position.location : undefined,
    trackName: 'home_act_dialog',
  })
  // The claim goes first: while it shows, the campaign popup is held back. A machine bar holds
  // back both.
  const claim = useRightClaim()
  const hasMachineBar = useHasMachineBar()
  const [refreshing, setRefreshing] = useState(false)

  // The content isn't waited for, so the pull indicator ends with the coupons and the position,
  // even if the content is still loading.
  async function refresh() {
    setRefreshing(true)
    content.reload()
    // A guest has no coupon count to update; `Promise.all` takes the undefined as already done.
    const refreshCoupons = getState().userModel.userInfo.userId ? updateCouponCountModel() : undefined
    // `ask` is called without `true`, so it may skip the search instead of asking the driver. The
    // catch turns a rejection into a normal end; without it the next line would be passed over and
    // the indicator would stay.
    await Promise.all([refreshCoupons, position.ask()]).catch(() => undefined)
    setRefreshing(false)
  }

  return (
    <div className={styles.panel}>
      <PagedScrollView refresherEnabled refresherTriggered={refreshing} refresherRefresh={refresh}>
        <HomeFrame
          position={
            <HomePositionBar
              location={position.location}
              isKnown={position.isKnown}
              isLocation={position.isLocation}
              onGetLocation={() => position.ask(true)}
              onJump={jump}
            />
          }
          user={<HomeUserCard offline={failed} bannerList={failed ? [] : resources} onJump={jump} />}
          resources={resources}
          onJump={jump}
          onClub={reportClubTap}
          problem={failed ? <StateView cause={content} title="内容加载失败" isPart /> : undefined}
        >
          {newest && <HomeNewsBlock news={newest} readCount={reads.count} onClick={reads.open} />}
          <CustomLogo />
        </HomeFrame>
      </PagedScrollView>
      <ActCouponPopup {...campaign} show={campaign.show && isChosen && !claim.show && !hasMachineBar} />
      <RightClaimModal {...claim} show={claim.show && !hasMachineBar} />
    </div>
  )
}
