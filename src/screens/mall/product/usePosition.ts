import { useEffect, useState } from 'react'
import { reportEvent } from '@/models/reportEvent'
import { getLocation } from '@/platform/location'
import { useLatest } from '@/platform/page'
import type { Coordinates } from '@/platform/position'
import { positionFailure } from '@/platform/positionFailure'

const HOURS_IN_PEACE = 48
/** In milliseconds. After that the page shows the product without a position; one that comes later is still used. */
const PATIENCE = 4000

const permissionDesc = {
  title: '位置权限使用说明',
  content: '我们访问您的位置信息，为您查找附近是否有可用优惠券的站点',
}

/** A driver who has refused isn't asked again for two days, unless they tap the button for it. */
export function usePosition() {
  const [position, setPosition] = useState<Coordinates | 'unknown'>()

  const ask = useLatest(() =>
    getLocation({
      permissionDesc,
      isShowedTip: true,
      success(found) {
        positionFailure.forget()
        setPosition(found)
      },
      error(failure) {
        positionFailure.remember()
        setPosition('unknown')
        reportEvent('get_location', { status: 'fail', reason: JSON.stringify(failure) })
      },
    }),
  )

  useEffect(() => {
    if (positionFailure.isWithin(HOURS_IN_PEACE)) return setPosition('unknown')
    ask()
    const timer = setTimeout(setPosition, PATIENCE, (known?: Coordinates) => known ?? 'unknown')
    return () => clearTimeout(timer)
  }, [ask])

  return { position: position === 'unknown' ? undefined : position, isSettled: !!position, ask }
}
