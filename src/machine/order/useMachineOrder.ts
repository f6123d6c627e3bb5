import { useState } from 'react'
import type { Id } from '@/api/records'
import { type DiscountsFor, useOrderDiscounts } from '@/buying/discounts/useOrderDiscounts'
import { useOrderPoints } from '@/buying/discounts/useOrderPoints'
import { getMicroConfigPayType } from '@/buying/payment/payOptions'
import type { StationOfMachine } from '@/models/machineStation'
import type { OrderCoupon } from '@/models/orderCoupon'
import type { WashMode } from '@/models/washMode'
import { useAvoidMode } from '../car/useAvoidMode'
import { settlePayType } from './payType'
import { useDriverMoney } from './useDriverMoney'
import type { useWashModes } from './useWashModes'
import { settleMode } from './washModes'

interface MachineOrderFor {
  station?: StationOfMachine
  isCurrent: boolean
  userId?: Id
  isFromPartner: boolean
  /** No forgotten order holds a coupon any more. */
  isFree: boolean
  goods: ReturnType<typeof useWashModes>
  chosenId?: Id
  priced?: (mode: WashMode) => WashMode
  /** Null if the driver has to choose. */
  presetFor?: (mode?: WashMode) => number | null | undefined
  /** At a station of the government, the driver can't have the roof washed. */
  keepsRoof?: boolean
  discounts: Pick<DiscountsFor, 'plate' | 'isReserved' | 'lastResort' | 'onlyCoupons'>
}

/** A choice of the driver stays as long as it is possible, whatever is loaded later. */
export function useMachineOrder({ station, userId, isFree, goods, chosenId, ...order }: MachineOrderFor) {
  const { priced = mode => mode, presetFor = () => undefined } = order
  const money = useDriverMoney({ station, userId, isFromPartner: order.isFromPartner })
  const { paysInPartnerPoints, restAmount, partnerPoints } = money
  const sold = goods.data ?? []
  const settle = (coupons: OrderCoupon[]) => settleMode({ modes: sold, coupons, paysInPartnerPoints, chosenId })

  const points = useOrderPoints(station, userId, !partnerPoints)
  const discounts = useOrderDiscounts({
    station,
    userId,
    mode(owned) {
      const { mode } = settle(owned)
      return mode && priced(mode)
    },
    modes: sold,
    isFree: isFree && money.settled && !paysInPartnerPoints,
    points: paysInPartnerPoints ? undefined : points.paid,
    addsCoupon: true,
    ...order.discounts,
  })
  const { coupons, rights, prices } = discounts
  const { modes, mode } = settle(coupons.data ?? [])

  const options = station ? getMicroConfigPayType(station, { restAmount, partnerPoints }) : []
  const [chosenPay, choosePay] = useState<number>()
  const preset = presetFor(mode)
  const payType = settlePayType({ options, price: prices.initial, restAmount, chosen: chosenPay, preset })
  function chooseCoupon(coupon?: OrderCoupon) {
    // with another amount, another way to pay may be the better one
    choosePay(undefined)
    coupons.choose(coupon)
  }

  const hasDiscounts = coupons.settled && (order.discounts.onlyCoupons || rights.settled)
  return {
    money,
    points,
    discounts: { ...discounts, coupons: { ...coupons, choose: chooseCoupon } },
    prices,
    modes,
    mode,
    options,
    payType,
    /** What the driver has tapped; `payType` can also be chosen by the app. */
    chosenPay,
    choosePay,
    avoidance: useAvoidMode(station, order.keepsRoof),
    pointsOf: points.used && !paysInPartnerPoints ? userId : undefined,
    /** Nothing is being loaded that could change the price. */
    isPriced:
      order.isCurrent &&
      isFree &&
      goods.settled &&
      money.settled &&
      points.settled &&
      (paysInPartnerPoints || hasDiscounts),
    reload() {
      for (const one of [goods, coupons, rights, money, points]) one.reload()
    },
  }
}
