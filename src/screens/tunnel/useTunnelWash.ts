/*
 * Ties together what a wash in the tunnel needs: the machine's status, the open order, the
 * payment, the car check and the new order. A frozen account replaces the watched status with a
 * fixed error, so whatever reads the status sees the account's state, too. The purchase and the
 * orders refer to each other through callbacks, which makes the order of the hooks matter.
 */
import { useEffect, useState } from 'react'
import { machineFboxStatusTunnelAPI } from '@/api/machines'
import type { Id } from '@/api/records'
import { MACHINE_CODE } from '@/constants/machine'
import { pages } from '@/constants/pages'
import { enum_credit_rating } from '@/constants/userRecord'
import { announce } from '@/machine/arrival/announce'
import type { MachineAtHand } from '@/machine/arrival/MachineEntry'
import { useCarSafety } from '@/machine/car/useCarSafety'
import { useMachinePurchase } from '@/machine/order/useMachinePurchase'
import { useOpenOrder, useWorkElsewhere } from '@/machine/order/useOpenOrder'
import { useOrderSheet } from '@/machine/order/useOrderSheet'
import type { MachineStatus } from '@/machine/state/machineStatus'
import { useParkingWatch } from '@/machine/state/useParkingWatch'
import { useSelector } from '@/models/useSelector'
import { redirectTo } from '@/platform/navigation'
import type { TunnelSheet } from './order/TunnelSheets'
import { useTunnelOrder } from './order/useTunnelOrder'

/**
 * Has no step and no isAtWork, so it never counts as a machine at work.
 */
const FROZEN: MachineStatus = { statusCode: MACHINE_CODE.CODE_ERROR, statusTitle: '账户异常，暂时无法提供服务' }

const askTunnel = (deviceId: Id) => machineFboxStatusTunnelAPI({ deviceId })

const showOrder = (orderId: Id) => redirectTo(pages.orders.running({ service: true, orderId }))

interface TunnelWashFor extends MachineAtHand {
  isFromPartner: boolean
}

export function useTunnelWash({ station, isCurrent, driver, isFromPartner }: TunnelWashFor) {
  const { userId, isKnown } = driver
  const { deviceNo } = station.factoryDevice
  const isFrozen = useSelector(({ userModel }) => userModel.userInfo.creditRating === enum_credit_rating.frozen)
  const purchase = useMachinePurchase({
    deviceNo,
    userId,
    onStarted: showOrder,
    // order is declared further down, so it may only be read inside this function, which runs
    // later; passing order.reload itself would throw during the render.
    onOutdated: () => order.reload(),
  })
  const openOrder = useOpenOrder({
    station,
    userId: isFrozen ? undefined : userId,
    onStarting: purchase.resume,
    // A function, so that the purchase is asked at the moment of the check and not at the last
    // render.
    isBuying: () => !purchase.isIdle(),
  })
  // A known driver without a userId is free at once, one with a userId only after the check for
  // open orders. An unknown driver or a frozen account isn't free.
  const isFree = isKnown && !isFrozen && (!userId || openOrder.isChecked)
  // Without a station there is nothing to watch, which holds back the watch until the driver is
  // known.
  const watched = useParkingWatch({ station: isKnown && !isFrozen ? station : undefined, ask: askTunnel })
  const machine = isFrozen ? FROZEN : watched
  useWorkElsewhere(machine.isAtWork && !purchase.busy, openOrder)

  // Set once by park and not taken back here. If the car moves again, the status code in the next
  // line turns false instead.
  const [isParked, setParked] = useState(false)
  const safety = useCarSafety(station, isParked && machine.statusCode === MACHINE_CODE.CODE_STOP)
  const order = useTunnelOrder({
    station,
    isCurrent,
    userId,
    signedIn: isKnown ? !!userId : undefined,
    isFromPartner,
    machine,
    safety,
    purchase,
    isFree,
    paidModeId: openOrder.paidModeId,
  })

  // Waits for the driver to be known, and runs again when the station object changes.
  useEffect(() => {
    if (isKnown) announce(station)
  }, [isKnown, station])

  return {
    machine,
    safety,
    purchase,
    order,
    ...useOrderSheet<TunnelSheet>(userId),
    /** True during a payment, too, because the page may have been loaded again since the car was parked. */
    isOrdering: isParked || purchase.busy,
    park: () => setParked(true),
  }
}

export type TunnelWash = ReturnType<typeof useTunnelWash>
