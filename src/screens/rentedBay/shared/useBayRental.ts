/*
 * Joins what the screens of a running rental share: station, order, arm, reset, extension, notices
 * and time left. Live messages from the machine make the order be read again, settle a pending
 * reset and open notices. The callbacks use constants that are declared further down, such as
 * `order`, `machine` and `notices`, so they must not be called before the hook has run to its end.
 */
import { useEffect, useState } from 'react'
import { type Answer, recordOf } from '@/api/answer'
import { readArmEvent } from '@/api/armEvents'
import { getDeviceInfoClientApi } from '@/api/bay'
import { useArm } from '@/machine/state/useArm'
import { useLiveReading } from '@/machine/state/useLiveReading'
import { rememberBay } from '@/running/rentedBay'
import { useBayExtension } from './useBayExtension'
import { useBayNotices } from './useBayNotices'
import { useBayStation } from './useBayStation'
import { endOf, useBayTime } from './useBayTime'
import { useReset } from './useReset'
import { useServiceOrder } from './useServiceOrder'

interface RentalOf {
  stationId: string
  orderId: string
  sendReset: (code: string) => Promise<Answer>
  onReset?: () => void
  onResetDone?: () => void
  openOrder: (address: string) => void
}

export function useBayRental({ stationId, orderId, sendReset, openOrder, ...hooks }: RentalOf) {
  const bay = useBayStation(stationId)
  useEffect(() => rememberBay(stationId), [stationId])
  const [isTold, setTold] = useState(false)
  const device = useLiveReading({
    service: 'kestro',
    stationId,
    ask: () => recordOf(getDeviceInfoClientApi({ stationId })),
    onMessage(text) {
      const message = readArmEvent(text)
      // A text that yields no message still causes the order to be read, as does the end of
      // service, since either may mean that the order has changed.
      if (!message || message === 'serviceEnd') order.read()
      // after the end of this order the machine's messages concern the next driver
      if (!message || isTold || (order.hasEnded && message !== 'serviceEnd')) return
      // Marks the order as held while the driver is told of the end; closing the notice clears it.
      if (message === 'serviceEnd') setTold(true)
      if (message === 'resetDone') hooks.onResetDone?.()
      // Any message that gets this far settles the reset, so a fault stops the waiting too. Only
      // 'resetDone' says that the machine has arrived.
      machine.settle(message === 'resetDone')
      notices.hear(message)
    },
  })
  const order = useServiceOrder({ orderId, isLive: device.isLive, openOrder, isHeld: isTold })
  // after the end this driver may neither see nor stop the next driver's wash
  const state = order.hasEnded ? undefined : device.data
  const arm = useArm(orderId, { data: state, isSilent: device.isSilent && !order.hasEnded })
  const workStatus = arm.state?.workStatus
  const machine = useReset(state?.workStatus, code => {
    arm.noteCommand()
    return sendReset(code)
  })

  const extension = useBayExtension({ stationId, orderId, onExtended: order.read, onOrderGone: order.leaveSoon })
  const notices = useBayNotices({
    stationId,
    orderId,
    paidUntil: endOf(order.data),
    isExtending: !!extension.waitsFor,
    workStatus,
    isSilent: device.isSilent,
    // Runs before `onExtend` when the driver chooses more time in a notice. In the opposite order,
    // this would close the extension dialog that had just been opened.
    onClose() {
      setTold(false)
      extension.close()
    },
    onExtend: extension.open,
    readOrder: order.read,
    leave: order.leave,
    async reset(code) {
      // The screen hears of a reset only if the command was passed on, not if it was refused or
      // another one was still being sent.
      const isSent = await machine.reset(code)
      if (isSent) hooks.onReset?.()
      return isSent
    },
  })
  // For time paid until 10:30, the notice is opened at 10:30 and the extension dialog closes at
  // 11:00, when the 30 minutes of grace are over.
  const secondsLeft = useBayTime(order.data, {
    onUsedUp() {
      notices.open('timeEnd')
      // the phone's clock may have been changed
      order.read()
    },
    onOver() {
      extension.close()
      order.read()
    },
  })
  return { bay, order, device: { ...device, data: state }, arm, workStatus, machine, extension, notices, secondsLeft }
}
