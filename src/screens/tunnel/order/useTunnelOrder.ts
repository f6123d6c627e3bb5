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
  /** Nobody for a guest; absent as long as nobody knows. */
  userId?: Id
  signedIn?: boolean
  isFromPartner: boolean
  machine: MachineStatus
  safety: CarSafety
  purchase: MachinePurchase
  /** No earlier order comes first. */
  isFree: boolean
  /** Of the wash that is paid and waits for its machine. */
  paidModeId?: Id
}

/** At the price that the order will cost. */
const priced = (mode: WashMode): WashMode => ({ ...mode, factoryPrice: offerPrice(mode) })

/** The order in a tunnel, from what the machine and the driver have to offer to the running wash. */
export function useTunnelOrder({ station, userId, signedIn, machine, safety, purchase, ...more }: TunnelOrderFor) {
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
    discounts: { onlyCoupons: true },
  })
  const { mode, prices, money, payType, choosePay } = order
  const password = usePointPassword()

  const state: StartState = {
    machine,
    signedIn,
    modes: mode ? 'ready' : goods.failed ? 'missing' : 'loading',
    // the car's plate may make it cheaper
    isPriced: order.isPriced && safety.isSeen,
    ordering: purchase.busy,
    obstacle: payObstacle({ payType, total: prices.total, restAmount: money.restAmount }),
  }

  // price and machine may have changed while the driver answered a question
  const place = useLatest(() => {
    if (!mode || startButton(state).action !== 'start') return
    const { total } = prices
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
    // the last points may be worth more than is due
    if (request.pointPayCommand?.type === enum_micro_pay.POINT_PAY) request.pointPayCommand.price = prices.pointsWorth
    const { partnerPoints, phone } = money
    const pay = wayToPay({ total, payType, partnerPoints, phone, station, askPassword: password.ask })
    purchase.buy(request, pay)
  })

  return {
    ...order,
    state,
    goods,
    selectMode(next: WashMode) {
      const isOther = !sameId(next.id, mode?.id)
      if (isOther && mode?.carWashModeCode === enum_wash_model.MODEL_FAST) choosePay(undefined)
      chooseMode(next.id)
    },
    password,
    start: () => safety.check(place),
  }
}

export type TunnelOrder = ReturnType<typeof useTunnelOrder>
