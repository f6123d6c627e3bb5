import { useEffect, useState } from 'react'
import { getPopupApi } from '@/api/activities'
import { dataOf, failureText } from '@/api/answer'
import type { LatLng } from '@/components/map/geometry'
import { enum_position } from '@/constants/app'
import { reportAction } from '@/models/reportAction'
import { useSelector } from '@/models/useSelector'
import { showToast } from '@/platform/dialogs'
import { appEventCenter } from '@/platform/eventCenter'
import { useLoad } from '@/platform/useLoad'

/** How analytics knows the popup. */
export const CAMPAIGN_EVENT = 'map_act_dialog'

const NOWHERE = { lat: 0, lng: 0 }

interface MapVisit {
  /** Whether the page was opened for it. */
  wanted: boolean
  /** A search for the driver has ended, either way. */
  isSettled: boolean
  position?: LatLng
}

/** The campaign of the map, asked for once it is known where the driver is, or that nobody knows. */
export function useCampaign({ wanted, isSettled, position }: MapVisit) {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const [isOpen, setIsOpen] = useState(true)
  const { data: campaign } = useLoad(wanted && isSettled && userId !== undefined ? 'campaign' : undefined, () =>
    dataOf(getPopupApi({ position: enum_position.MAP, ...(position ?? NOWHERE) })).catch(failure => {
      showToast(failureText(failure))
      throw failure
    }),
  )
  // whoever had to log in for the coupons comes back to them
  useEffect(() => {
    const reopen = () => setIsOpen(true)
    appEventCenter().on('openActCoupon', reopen)
    return () => appEventCenter().off('openActCoupon', reopen)
  }, [])
  function close(reason?: 'byUser') {
    setIsOpen(false)
    if (reason) reportAction(CAMPAIGN_EVENT, 'close', { id: campaign?.resourceId, name: campaign?.name })
  }
  return { campaign: campaign ?? undefined, isOpen: isOpen && !!campaign, close }
}
