import { useEffect, useState } from 'react'
import { getPopupApi } from '@/api/activities'
import { dataOf } from '@/api/answer'
import type { LatLng } from '@/components/map/geometry'
import { enum_position } from '@/constants/app'
import { useSelector } from '@/models/useSelector'
import { appEventCenter } from '@/platform/eventCenter'
import { useLoad } from '@/platform/useLoad'

const NOWHERE = { lat: 0, lng: 0 }

/** The campaign of the map, asked for once it is known where the driver is, or that nobody knows. */
export function useCampaign(wanted: boolean, isSettled: boolean, position: LatLng | undefined) {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const [isOpen, setIsOpen] = useState(true)
  const { data: campaign } = useLoad(wanted && isSettled && userId !== undefined ? 'campaign' : undefined, () =>
    dataOf(getPopupApi({ position: enum_position.MAP, ...(position ?? NOWHERE) })),
  )
  // whoever had to log in for the coupons comes back to them
  useEffect(() => {
    const reopen = () => setIsOpen(true)
    appEventCenter().on('openActCoupon', reopen)
    return () => appEventCenter().off('openActCoupon', reopen)
  }, [])
  return { campaign: campaign ?? undefined, isOpen: isOpen && !!campaign, close: () => setIsOpen(false) }
}
