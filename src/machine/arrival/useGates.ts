/*
 * Runs `checkGates` for a driver at an in-bay machine and acts on the gate that comes back. An
 * order being served relaunches to its service page, a starting one goes to `onStarting`, and an
 * abandoned one raises a question whose confirmation finishes it. These steps are handed to
 * `whenOnTop`, while a closed gate is only returned as a notice for the page to show.
 */
import { useEffect } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { getFinishLastOrderAPI } from '@/api/inBayMachines'
import type { MachineStation } from '@/api/machineInfo'
import type { Id } from '@/api/records'
import { useLoad } from '@/loading/useLoad'
import { gotoHomePage } from '@/models/homePage'
import { type ModalOptions, showLoading, showModal } from '@/platform/dialogs'
import { reLaunch } from '@/platform/navigation'
import { useLatest, usePageInFront, usePageModal, useWhenOnTop } from '@/platform/page'
import { useReturn } from '@/platform/useReturn'
import { A0Variant, inBayServiceAddress } from '@/running/inBay'
import { checkGates, type Gate } from './gates'

async function finishAbandoned(orderId: Id) {
  const endLoading = showLoading()
  // Success becomes undefined and a failure becomes its text, so `endLoading` is reached either
  // way and `refusal` alone tells the outcome.
  const refusal = await dataOf(getFinishLastOrderAPI({ orderId })).then(() => undefined, failureText)
  endLoading()
  if (refusal) showModal(refusal)
  else gotoHomePage()
}

const offerToFinish = (orderId: Id): ModalOptions => ({
  content: '设备服务中，请确认上一位用户已离开洗车区域。确认后将结束上一订单，且可开始新订单。',
  confirmText: '确认',
  // Cancelling does nothing, so the earlier order stays unfinished.
  success: ({ confirm }) => confirm && finishAbandoned(orderId),
})

export type GateState = 'checking' | 'unknown' | 'known'

export interface GatesFor {
  station?: MachineStation
  deviceNo: string
  variant: A0Variant
  userId?: Id
  onStarting: (orderId: Id) => void
  isBuying: () => boolean
}

/** A driver who already has an order here is led to it. The robot's page waits for the login first. */
export function useGates({ station, deviceNo, variant, userId, onStarting, isBuying }: GatesFor) {
  const isChecked = station && (userId || variant !== A0Variant.robot)
  // The key holds the user as well, so a login changes it: station 7 gives "7 " before and "7 42"
  // after for user 42.
  const gate = useLoad(isChecked ? `${station.id} ${userId ?? ''}` : undefined, () =>
    checkGates({ factoryDeviceId: (station as MachineStation).factoryDeviceId, deviceNo, variant, userId, isBuying }),
  )
  const ask = usePageModal()
  const pass = useLatest((found: Gate) => {
    if (found.kind === 'serving') reLaunch(inBayServiceAddress(found.order, deviceNo, variant) ?? '')
    if (found.kind === 'starting') onStarting(found.order.orderId)
    if (found.kind === 'abandoned') ask(offerToFinish(found.orderId))
  })
  const found = gate.data
  const whenOnTop = useWhenOnTop()
  useEffect(() => {
    if (found) whenOnTop(() => pass(found))
  }, [found, pass, whenOnTop])
  // A notice is held back until the load has settled, even if a closed gate is already there.
  const closed = gate.settled && found?.kind === 'closed' ? found : undefined
  useReturn(usePageInFront(), gate.reload)
  // Failure is tested first, so it wins over `settled`.
  const state: GateState = gate.failed ? 'unknown' : gate.settled ? 'known' : 'checking'
  return {
    state,
    isOpen: found?.kind === 'open',
    /** No forgotten order holds a coupon any more. */
    isFree: !!found,
    notice: closed && { ...closed.notice, load: closed.passes ? gate : undefined },
    checkAgain: gate.reload,
  }
}
