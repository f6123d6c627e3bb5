/*
 * Decides whether the driver is close enough to the machine to move it. A recent order at the same
 * machine is proof enough; otherwise the phone's position is compared with the station's. The
 * caller awaits `isNear` before it goes on, and shows `isLocating` as a busy button meanwhile. A
 * driver who is too far away is told so here, with an offer to call the station.
 */
import { useRef, useState } from 'react'
import { Analytics } from '@/api/analytics'
import { recordOf } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import { onPhone } from '@/api/phoneTime'
import { getMicroOrderDetailAPI } from '@/api/washOrders'
import { useLoad } from '@/loading/useLoad'
import { isTooFar } from '@/machine/arrival/distance'
import { callStation } from '@/models/contact'
import { showModal } from '@/platform/dialogs'
import { getLocation } from '@/platform/location'
import type { Coordinates } from '@/platform/position'
import { rememberPosition } from '@/platform/useLocation'

/** In metres. */
const NEAR = 200
/** In milliseconds. A driver who ordered here within this time is still near. */
const RECENT = 5 * 60_000

const permissionDesc = {
  title: '位置权限使用说明',
  content: '我们访问您的位置信息，确定您与站点的距离，以确保现场操作安全',
}

/**
 * A failure resolves to undefined instead of rejecting, so `isNear` needs no catch and
 * `setLocating(false)` is reached after it too.
 */
const findHere = () =>
  new Promise<Coordinates | undefined>(resolve =>
    getLocation({ permissionDesc, isShowedTip: true, success: resolve, error: () => resolve(undefined) }),
  )

/** An order at another machine doesn't show that the driver is near this one. */
async function orderedHereAt(orderId: string, deviceNo: string) {
  // The error for another machine leaves the order without data, which makes `isNear` fall back on
  // the position. A missing creation time becomes 0, which is far too old to count.
  const order = await recordOf(getMicroOrderDetailAPI({ orderId }))
  if (order.factoryNo !== deviceNo) throw new Error('ordered elsewhere')
  return onPhone(order.orderDetailsVO?.createTime ?? 0)
}

function refuse(station: MachineStation) {
  Analytics.onEventObject('reset_guide_page_far_modal_pv')
  showModal({
    title: '定位过远',
    content: '您的定位与洗车机距离过远，请抵达洗车点后进行复位，感谢配合。',
    cancelText: '取消',
    confirmText: '联系客服',
    success({ confirm }) {
      if (!confirm) return
      Analytics.onEventObject('reset_guide_page_far_modal_service')
      callStation(station)
    },
  })
}

export function useNearness(deviceNo: string, orderId = '') {
  const ordered = useLoad(orderId || undefined, () => orderedHereAt(orderId, deviceNo))
  const here = useRef<Coordinates>(undefined)
  const [isLocating, setLocating] = useState(false)

  async function isNear(station: MachineStation) {
    // An order made 4 minutes ago gives 240000, below the 300000 of RECENT, so the position isn't
    // asked for. Without a loaded order the age is the whole time since 1970, and a creation time
    // ahead of the phone's clock gives a negative age: neither counts.
    const age = Date.now() - (ordered.data ?? 0)
    if (age > 0 && age < RECENT) return true
    if (!here.current) {
      setLocating(true)
      // A position that was near enough stays in the ref, so later calls don't ask the phone
      // again. Without one the answer is no, and the next call tries anew.
      here.current = await findHere()
      setLocating(false)
      if (!here.current) return false
      rememberPosition(here.current.latitude, here.current.longitude)
    }
    if (!isTooFar(here.current, station, NEAR)) return true
    // the driver may be nearer at the next try
    here.current = undefined
    refuse(station)
    return false
  }
  return { isNear, isLocating }
}
