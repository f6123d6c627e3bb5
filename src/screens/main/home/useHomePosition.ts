/*
 * Finds the driver's position for the home tab and tells how the search ended. `ask` either
 * searches or skips; a search ends in `succeed` or `fail`, which update the shared location or the
 * failure memory. `isLocation` follows the latest attempt, while `outcome` keeps to stricter
 * rules.
 */
import { useRef, useState } from 'react'
import { reportEvent } from '@/models/reportEvent'
import { device } from '@/platform/device'
import { getLocation } from '@/platform/location'
import { useLatest, usePageShow } from '@/platform/page'
import { checkPermission } from '@/platform/permissions'
import type { Coordinates } from '@/platform/position'
import { positionFailure } from '@/platform/positionFailure'
import { useLocation } from '@/platform/useLocation'

const HOURS_IN_PEACE = 12

const permissionDesc = {
  title: '位置权限使用说明',
  content: '我们访问您的位置信息，为您推荐距您最近的洗车站点和附近的优惠活动',
}

/**
 * The reason is added only if there is one, as text.
 */
const report = (status: 'success' | 'fail', reason?: unknown) =>
  reportEvent('get_location', { status, ...(reason !== undefined && { reason: JSON.stringify(reason) }) })

/** After a failure the app doesn't ask again for some days. On Android it never asks by itself after a refusal. */
async function mayAskUnbidden() {
  // This comes first, so a recent failure also holds on iOS and spares the permission check.
  if (positionFailure.isWithin(HOURS_IN_PEACE)) return false
  if (device.platform === 'ios') return true
  return (await checkPermission('ACCESS_FINE_LOCATION').catch(() => 'denied')) !== 'denied'
}

export function useHomePosition() {
  const [location, remember, isKnown] = useLocation()
  const [isLocation, setIsLocation] = useState(true)
  const [outcome, setOutcome] = useState<'pending' | 'succeeded' | 'skipped' | 'failed'>('pending')

  function succeed({ latitude, longitude }: Coordinates) {
    setIsLocation(true)
    report('success')
    positionFailure.forget()
    remember({ lat: latitude, lng: longitude })
    // A success can follow 'pending' or 'failed', but 'skipped' stays, even if the driver turns
    // the location on later.
    setOutcome(known => (known === 'skipped' ? known : 'succeeded'))
  }

  function fail(reason: unknown) {
    setIsLocation(false)
    report('fail', reason)
    positionFailure.remember()
    // A later failure doesn't undo an earlier success.
    setOutcome(known => (known === 'pending' ? 'failed' : known))
  }

  // A driver's own tap goes past the check for recent failures and is the only case that sets
  // `isShowedTip`.
  const ask = useLatest(async (byDriver = false) => {
    if (byDriver || (await mayAskUnbidden()))
      return getLocation({ isShowedTip: byDriver, permissionDesc, success: succeed, error: fail })
    setIsLocation(false)
    setOutcome(known => (known === 'pending' ? 'skipped' : known))
  })
  // below a page that was opened by a link, this page doesn't need the position yet
  const wasAsked = useRef(false)
  // Only the first showing asks; coming back to the page later doesn't.
  usePageShow(() => {
    if (!wasAsked.current) ask()
    wasAsked.current = true
  })
  return { location, isKnown, isLocation, outcome, ask }
}
