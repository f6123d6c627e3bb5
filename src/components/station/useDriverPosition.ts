/*
 * Joins the remembered position with the outcome of the latest search for it. locate asks the
 * platform, stores what it finds and updates the failure flag; finds tells lists when to load
 * again.
 */
import { useCallback, useState } from 'react'
import type { LatLng } from '@/api/records'
import { getLocation } from '@/platform/location'
import { useLatest } from '@/platform/page'
import { useLocation } from '@/platform/useLocation'

const permissionDesc = {
  title: '位置权限使用说明',
  content: '我们访问您的位置信息，为您推荐距您最近的洗车站点和附近的优惠活动',
}

export function useDriverPosition() {
  const [position, remember, isKnown] = useLocation()
  const [failed, setFailed] = useState(false)
  const [finds, setFinds] = useState(0)
  const isLocated = isKnown && !failed
  const hadFailed = useLatest(() => isKnown && failed)

  const locate = useCallback(
    (isShowedTip: boolean) =>
      new Promise<LatLng | undefined>(resolve =>
        getLocation({
          permissionDesc,
          isShowedTip,
          success({ latitude, longitude }) {
            const found = { lat: latitude, lng: longitude }
            // Must be asked before the failure is cleared. A very first find is not counted here,
            // because isKnown already adds one to the sum below.
            if (hadFailed()) setFinds(count => count + 1)
            remember(found)
            setFailed(false)
            resolve(found)
          },
          // Resolves with undefined instead of rejecting, so callers test the result; the
          // remembered position stays, but isLocated turns false.
          error() {
            setFailed(true)
            resolve(undefined)
          },
        }),
      ),
    [remember, hadFailed],
  )

  return {
    position,
    isKnown,
    isLocated,
    /** Grows when a position is found after there was none: lists that were loaded without one load again. */
    finds: finds + Number(isKnown),
    locate,
  }
}
