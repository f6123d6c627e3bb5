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
  /** The station has been read for this page: what it takes and where won't change by itself. */
  isCurrent: boolean
  /** Nobody for a guest. */
  userId?: Id
  isFromPartner: boolean
  /** No earlier order comes first. */
  isFree: boolean
  goods: ReturnType<typeof useWashModes>
  /** Of the mode that the driver tapped. */
  chosenId?: Id
  /** Gives a mode the price that its order will cost. */
  priced?: (mode: WashMode) => WashMode
  /** How a mode is paid at first; null has the driver choose. */
  presetFor?: (mode?: WashMode) => number | null | undefined
  /** Which discounts there are. */
  discounts: Pick<DiscountsFor, 'plate' | 'isReserved' | 'lastResort' | 'onlyCoupons'>
}

/** What a wash costs a driver and how it can be paid. A choice stays as long as it fits, whatever is loaded later. */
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
    ...order.discounts,
  })
  const { coupons, rights, prices } = discounts
  const { modes, mode } = settle(coupons.data ?? [])

  const options = station ? getMicroConfigPayType(station, { restAmount, partnerPoints }) : []
  const [chosenPay, choosePay] = useState<number>()
  const preset = presetFor(mode)
  const payType = settlePayType({ options, price: prices.initial, restAmount, chosen: chosenPay, preset })
  function chooseCoupon(coupon?: OrderCoupon) {
    // what is left to pay may suit another way to pay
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
    /** What the driver tapped; `payType` may follow from the order. */
    chosenPay,
    choosePay,
    avoidance: useAvoidMode(station),
    /** The member whose points pay a part. */
    pointsOf: points.used && !paysInPartnerPoints ? userId : undefined,
    /** The price won't change by itself any more. */
    isPriced:
      order.isCurrent &&
      isFree &&
      goods.settled &&
      money.settled &&
      points.settled &&
      (paysInPartnerPoints || hasDiscounts),
    /** Prices, discounts and accounts as the service knows them now. */
    reload() {
      for (const one of [goods, coupons, rights, money, points]) one.reload()
    },
  }
}
