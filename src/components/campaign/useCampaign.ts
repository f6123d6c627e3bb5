import { useEffect, useRef, useState } from 'react'
import { type Campaign, getPopupApi } from '@/api/activities'
import { dataOf, failureText } from '@/api/answer'
import type { Position } from '@/api/records'
import type { enum_position } from '@/constants/app'
import { useLoad } from '@/loading/useLoad'
import { reportAction } from '@/models/reportAction'
import { useSelector } from '@/models/useSelector'
import { showToast } from '@/platform/dialogs'
import { appEventCenter } from '@/platform/eventCenter'
import { usePageInFront } from '@/platform/page'
import { useReturn } from '@/platform/useReturn'

interface CampaignFor {
  /** The screen that asks. */
  position: enum_position
  /** How the search for the driver has ended; until then it is too early to ask. */
  search?: string
  /** Where the driver is, if anybody knows. */
  place?: Position
  /** How analytics knows the popup. */
  trackName: string
}

/** The campaign that a screen greets the driver with: asked for until there is an answer, and shown once. */
export function useCampaign({ position, search, place = { lat: 0, lng: 0 }, trackName }: CampaignFor) {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const [campaign, setCampaign] = useState<Campaign | null>()
  const [isOpen, open] = useState(false)
  const waits = userId === undefined || search === undefined || campaign !== undefined

  const { failed, reload } = useLoad(waits ? undefined : `${userId}/${search}`, async left => {
    try {
      const found = await dataOf(getPopupApi({ position, lat: place.lat, lng: place.lng }))
      if (left()) return
      setCampaign(found ?? null)
      open(!!found)
    } catch (failure) {
      if (!left()) showToast(failureText(failure))
      throw failure
    }
  })
  useReturn(usePageInFront(), () => failed && reload())

  // whoever had to log in for the coupons comes back to them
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
    leftToLogIn.current = !reason && !userId
    if (reason) reportAction(trackName, 'close', { id: campaign?.resourceId, name: campaign?.name })
  }
  return { show: isOpen, actCouponInfo: campaign ?? undefined, toggleShow: close, trackName }
}
