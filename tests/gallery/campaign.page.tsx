/*
 * Shows the campaign popup for the home position on its own: the campaign is fetched once on
 * mounting, the popup appears when it has arrived, and closing hides it and prints the reason, or
 * done without one.
 */
import { useEffect, useState } from 'react'
import { type Campaign, getPopupApi } from '@/api/activities'
import { ActCouponPopup } from '@/components/campaign/ActCouponPopup'
import { enum_position } from '@/constants/app'

export default function CampaignPage() {
  const [campaign, setCampaign] = useState<Campaign | null>()
  const [closed, setClosed] = useState('')
  useEffect(() => {
    getPopupApi({ position: enum_position.HOME, lat: 0, lng: 0 }).then(({ data }) => setCampaign(data))
  }, [])
  return (
    <>
      <p>{closed}</p>
      <ActCouponPopup
        show={!!campaign && !closed}
        actCouponInfo={campaign ?? undefined}
        toggleShow={reason => setClosed(reason ?? 'done')}
        trackName="home_act_dialog"
      />
    </>
  )
}
