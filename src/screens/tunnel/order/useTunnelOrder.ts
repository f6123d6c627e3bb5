/*
 * Joins the modes, prices, payment, machine and purchase into the one order that the order step
 * shows and starts. `useWashModes` loads the modes, `useMachineOrder` adds the selection and the
 * prices, and the outcome is condensed into a `StartState` for the button. A start runs from
 * `safety.check` through `place` to `purchase.buy`, and `place` tests that state once more on the
 * way.
 */
import { useState } from 'react'
import { type Id, sameId } from '@/api/records'
import { enum_micro_pay } from '@/constants/payment'
import { enum_wash_model } from '@/constants/products'
import type { CarSafety } from '@/machine/car/useCarSafety'
import { machineOrderRequest, offerPrice, wayToPay } from '@/machine/order/machineOrder'
import { usePointPassword } from '@/machine/order/PointPasswordDialog'
import { payObstacle } from '@/machine/order/payType'
import { useMachineOrder } from '@/machine/order/useMachineOrder'
import type { MachinePurchase } from '@/machine/order/useMachinePurchase'
import { useWashModes } from '@/machine/order/useWashModes'
import type { MachineStatus } from '@/machine/state/machineStatus'
import type { StationOfMachine } from '@/models/machineStation'
import type { WashMode } from '@/models/washMode'
import { useLatest } from '@/platform/page'
import { type StartState, startButton } from './startButton'

interface TunnelOrderFor {
  station: StationOfMachine
  isCurrent: boolean
  userId?: Id
  signedIn?: boolean
  isFromPartner: boolean
  machine: MachineStatus
  safety: CarSafety
  purchase: MachinePurchase
  isFree: boolean
  paidModeId?: Id
}

/**
 * Puts the offer price where the factory price was: a mode listed at 30 and offered at 25 counts
 * as 25. It works on a copy, so the mode passed in keeps its own price.
 */
const priced = (mode: WashMode): WashMode => ({ ...mode, factoryPrice: offerPrice(mode) })

export function useTunnelOrder({ station, userId, signedIn, machine, safety, purchase, ...more }: TunnelOrderFor) {
  // `paidModeId` is split off because it isn't passed on under its own name; it serves as
  // `chosenId` until the driver selects a mode.
  const { paidModeId, ...driver } = more
  const { deviceNo } = station.factoryDevice
  const goods = useWashModes({ deviceNo, userId, plate: safety.plate })
  const [chosenId, chooseMode] = useState<Id>()
  const order = useMachineOrder({
    ...driver,
    station,
    userId,
    goods,
    chosenId: chosenId ?? paidModeId,
    priced,
    keepsRoof: true,
    discounts: { onlyCoupons: true },
  })
  const { mode, prices, money, payType, choosePay } = order
  const password = usePointPassword()

  // A known mode counts as ready even if loading has failed since; the failure matters only while
  // there is no mode.
  const state: StartState = {
    machine,
    signedIn,
    modes: mode ? 'ready' : goods.failed ? 'missing' : 'loading',
    // the price can depend on the plate
    isPriced: order.isPriced && safety.isSeen,
    ordering: purchase.busy,
    obstacle: payObstacle({ payType, total: prices.total, restAmount: money.restAmount }),
  }

  // price and machine may have changed while the driver answered a question
  const place = useLatest(() => {
    // Applies the button's own rule to the latest state. If the order can't start any more,
    // nothing is bought, and the button already shows the reason.
    if (!mode || startButton(state).action !== 'start') return
    const { total } = prices
    // The total is also sent as text with two decimals, 25 as "25.00". If no way to pay is chosen
    // the request names WXPAY_APP, while `wayToPay` below still receives undefined.
    const request = machineOrderRequest({
      station,
      deviceNo,
      mode,
      prices: { ...prices, totalText: total.toFixed(2) },
      coupon: order.discounts.coupons.chosen,
      pointsOf: order.pointsOf,
      payType: payType ?? enum_micro_pay.WXPAY_APP,
      avoidsRoof: order.avoidance.avoidsRoof,
      userId,
    })
    // points are only spent in blocks, so the last block may be worth more than is left to pay
    if (request.pointPayCommand?.type === enum_micro_pay.POINT_PAY) request.pointPayCommand.price = prices.pointsWorth
    const { partnerPoints, phone } = money
    const pay = wayToPay({ total, payType, partnerPoints, phone, station, askPassword: password.ask })
    purchase.buy(request, pay)
  })

  return {
    ...order,
    state,
    goods,
    // Switching from MODEL_FAST to another mode clears the way to pay. Tapping the selected mode
    // again changes nothing about the payment, which is why the ids are compared first.
    selectMode(next: WashMode) {
      const isOther = !sameId(next.id, mode?.id)
      if (isOther && mode?.carWashModeCode === enum_wash_model.MODEL_FAST) choosePay(undefined)
      chooseMode(next.id)
    },
    password,
    // `place` is handed over, not called, so the order goes ahead only when the safety check runs
    // it.
    start: () => safety.check(place),
  }
}

/**
 * Derived from the hook, so the props of the components follow whatever it returns.
 */
export type TunnelOrder = ReturnType<typeof useTunnelOrder>
