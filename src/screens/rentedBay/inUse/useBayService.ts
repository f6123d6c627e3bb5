/*
 * Joins the rental of a bay with its controls and the entry to area washing, so the page deals
 * with one object. Reset and control buttons share `order`, which adds the station and the current
 * position to a command code.
 */
import { updateClientDeviceStatusApi } from '@/api/bay'
import { redirectTo } from '@/platform/navigation'
import { usePageShow } from '@/platform/page'
import { useBayPosition } from '../shared/bayPosition'
import { useBayRental } from '../shared/useBayRental'
import { useAreaEntry } from './useAreaEntry'
import { useBayControls } from './useBayControls'

export function useBayService(stationId: string, orderId: string) {
  const { position, locate } = useBayPosition()
  usePageShow(() => void locate({ quiet: true }))
  const order = (deviceOperatorEvent: string) =>
    updateClientDeviceStatusApi({ stationId, deviceOperatorEvent, ...position })

  const rental = useBayRental({
    stationId,
    orderId,
    // `controls` is declared further down, so this function must not be called before
    // useBayControls has returned in the first render.
    sendReset: code => controls.watched(order(code)),
    openOrder: redirectTo,
  })
  const controls = useBayControls({
    stationId,
    orderId,
    device: rental.device.data,
    arm: rental.arm,
    machine: rental.machine,
    order,
    onTimeUsedUp: () => rental.notices.open('timeEnd'),
    onOrderGone: rental.order.leaveSoon,
  })
  const areas = useAreaEntry({ stationId, orderId, device: rental.arm.state, tellEnd: rental.order.tellEnd })
  return { ...rental, controls, areas }
}
