/*
 * Fetches the campaign for one position in the app and keeps whether its popup is open. The load
 * waits for the user state and the end of the position search, then opens the popup if a campaign
 * came back. The returned object carries the props of the popup, whose closing comes back here and
 * decides whether it may reopen after a login.
 */
import { useEffect, useRef, useState } from 'react'
import { type Campaign, getPopupApi } from '@/api/activities'
import { dataOf } from '@/api/answer'
import type { Position } from '@/api/records'
import type { enum_position } from '@/constants/app'
import { useFailureToast } from '@/loading/useFailureToast'
import { useLoad } from '@/loading/useLoad'
import { reportAction } from '@/models/reportAction'
import { useSelector } from '@/models/useSelector'
import { appEventCenter } from '@/platform/eventCenter'
import { usePageInFront } from '@/platform/page'
import { useReturn } from '@/platform/useReturn'

interface CampaignFor {
  position: enum_position
  /** How the search for the driver's position has ended; the campaign depends on that position. */
  search?: string
  place?: Position
  trackName: string
}

export function useCampaign({ position, search, place = { lat: 0, lng: 0 }, trackName }: CampaignFor) {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  // Undefined means not answered yet, null means there is no campaign; either answer stops further
  // loads.
  const [campaign, setCampaign] = useState<Campaign | null>()
  const [isOpen, open] = useState(false)
  const waits = userId === undefined || search === undefined || campaign !== undefined

  const { failure, reload } = useLoad(waits ? undefined : `${userId}/${search}`, async left => {
    const found = await dataOf(getPopupApi({ position, lat: place.lat, lng: place.lng }))
    if (left()) return
    setCampaign(found ?? null)
    open(!!found)
  })
  useFailureToast(failure)
  // Coming back to the page retries only after a failure.
  useReturn(usePageInFront(), () => failure && reload())

  // a driver who left to log in for the coupons finds the popup again on return
  const leftToLogIn = useRef(false)
  useEffect(() => {
    const reopen = () => {
      if (leftToLogIn.current) open(true)
      leftToLogIn.current = false
    }
    appEventCenter().on('openActCoupon', reopen)
    return () => appEventCenter().off('openActCoupon', reopen)
  }, [])

  function close(reason?: 'byUser') {
    open(false)
    // No reason and no user means that the popup closed for the login; a dismissal clears the
    // mark, so the event won't reopen it.
    leftToLogIn.current = !reason && !userId
    if (reason) reportAction(trackName, 'close', { id: campaign?.resourceId, name: campaign?.name })
  }
  return { show: isOpen, actCouponInfo: campaign ?? undefined, toggleShow: close, trackName }
}
