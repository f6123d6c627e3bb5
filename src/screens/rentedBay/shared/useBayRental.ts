import { useEffect, useState } from 'react'
import { type Answer, dataOf } from '@/api/answer'
import { readArmEvent } from '@/api/armEvents'
import { getDeviceInfoClientApi } from '@/api/bay'
import { useLiveReading } from '@/machine/state/useLiveReading'
import { rememberBay } from '@/running/rentedBay'
import { isAtRest } from './bayCodes'
import { useBayExtension } from './useBayExtension'
import { useBayNotices } from './useBayNotices'
import { useBayStation } from './useBayStation'
import { endOf, useBayTime } from './useBayTime'
import { useReset } from './useReset'
import { useServiceOrder } from './useServiceOrder'

interface RentalOf {
  stationId: string
  orderId: string
  /** How the machine is told to go back to its place. */
  sendReset: (code: string) => Promise<Answer>
  onReset?: () => void
  /** The machine is back in its place. */
  onResetDone?: () => void
  /** Opens the order's own page. */
  openOrder: (address: string) => void
}

/** A bay that a driver has rented: its machine, the order with its time, and what has to be told at once. */
export function useBayRental({ stationId, orderId, sendReset, openOrder, ...hooks }: RentalOf) {
  const bay = useBayStation(stationId)
  useEffect(() => rememberBay(stationId), [stationId])
  const [isTold, setTold] = useState(false)
  const device = useLiveReading({
    service: 'kestro',
    stationId,
    ask: () => dataOf(getDeviceInfoClientApi({ stationId })),
    onMessage(text) {
      const message = readArmEvent(text)
      if (!message || message === 'serviceEnd') order.read()
      // what the machine reports after the end concerns the next driver
      if (!message || isTold || (order.hasEnded && message !== 'serviceEnd')) return
      if (message === 'serviceEnd') setTold(true)
      if (message === 'resetDone') hooks.onResetDone?.()
      machine.settle()
      notices.hear(message)
    },
  })
  const order = useServiceOrder({ orderId, isLive: device.isLive, openOrder, isHeld: isTold })
  // afterwards the next driver's wash isn't this one's to see, nor to halt
  const state = order.hasEnded ? undefined : device.data
  const workStatus = state?.workStatus
  const machine = useReset(workStatus, sendReset)

  const extension = useBayExtension({ stationId, orderId, onExtended: order.read, onOrderGone: order.leaveSoon })
  const notices = useBayNotices({
    stationId,
    orderId,
    paidUntil: endOf(order.data),
    isExtending: !!extension.waitsFor,
    mayWash: !isAtRest(workStatus),
    onClose() {
      setTold(false)
      extension.close()
    },
    onExtend: extension.open,
    readOrder: order.read,
    leave: order.leave,
    async reset(code) {
      const isSent = await machine.reset(code)
      if (isSent) hooks.onReset?.()
      return isSent
    },
  })
  const secondsLeft = useBayTime(order.data, {
    onUsedUp: () => notices.open('timeEnd'),
    onOver() {
      extension.close()
      order.read()
    },
  })
  return { bay, order, device: { ...device, data: state }, workStatus, machine, extension, notices, secondsLeft }
}
