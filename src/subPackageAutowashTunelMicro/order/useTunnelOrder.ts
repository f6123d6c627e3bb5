/*
 * Brings together modes, coupons, points, money and pay type into one tunnel order and starts it.
 * Modes and coupons depend on each other: the mode is settled with the coupons at hand, and the
 * discounts are priced for that mode. Pay type and state are worked out anew on each render, so
 * the driver's picks are kept only as wishes. Starting builds the request, runs the safety check
 * and then hands over to the purchase.
 */
import { useState } from 'react'
import type { Id } from '@/api/records'
import { enum_micro_pay } from '@/constants/payment'
import { enum_wash_model } from '@/constants/products'
import type { WashMode } from '@/models/autowashModel'
import type { StationOfMachine } from '@/models/machineStation'
import type { OrderCoupon } from '@/models/orderCoupon'
import type { MachineStatus } from '@/wash/machine/machineStatus'
import { machineOrderRequest, offerPrice, wayToPay } from '@/wash/machineWash/machineOrder'
import { usePointPassword } from '@/wash/machineWash/PointPasswordDialog'
import { payObstacle, settlePayType } from '@/wash/machineWash/payType'
import { useAvoidMode } from '@/wash/machineWash/useAvoidMode'
import type { CarSafety } from '@/wash/machineWash/useCarSafety'
import { useDriverMoney } from '@/wash/machineWash/useDriverMoney'
import type { MachinePurchase } from '@/wash/machineWash/useMachinePurchase'
import { useWashModes } from '@/wash/machineWash/useWashModes'
import { settleMode } from '@/wash/machineWash/washModes'
import { useOrderDiscounts } from '@/wash/order/useOrderDiscounts'
import { useOrderPoints } from '@/wash/order/useOrderPoints'
import { getMicroConfigPayType } from '@/wash/payment/payOptions'
import type { StartState } from './startButton'

interface TunnelOrderFor {
  station: StationOfMachine
  /** Nobody for a guest; absent as long as nobody knows. */
  userId?: Id
  /**
   * Undefined is not the same as false: only false marks a guest.
   */
  signedIn?: boolean
  isFromPartner: boolean
  machine: MachineStatus
  safety: CarSafety
  purchase: MachinePurchase
  /** No earlier order comes first. */
  isFree: boolean
}

/** A mode at the price that the order will cost. */
const priced = (mode?: WashMode): WashMode | undefined => mode && { ...mode, factoryPrice: offerPrice(mode) }

/** The order in a tunnel, from what the machine and the driver have to offer to the running wash. */
export function useTunnelOrder({ station, userId, signedIn, safety, purchase, ...from }: TunnelOrderFor) {
  const { deviceNo } = station.factoryDevice
  // Comes first because partner points decide below how the mode, the points and the discounts are
  // handled.
  const money = useDriverMoney({ station, userId, isFromPartner: from.isFromPartner })
  const { paysInPartnerPoints, restAmount, partnerPoints } = money
  const goods = useWashModes({ deviceNo, userId, plate: safety.plate })
  // Empty until the modes have loaded, which leaves the order without a mode.
  const sold = goods.data ?? []
  const [chosenId, chooseMode] = useState<Id>()
  // A function because it runs twice: inside the discounts with the coupons they pass in, and
  // below for the screen. Sharing it keeps the priced mode and the shown mode chosen by the same
  // rule.
  const settle = (coupons: OrderCoupon[]) => settleMode({ modes: sold, coupons, paysInPartnerPoints, chosenId })

  const points = useOrderPoints(station, userId, !partnerPoints)
  const discounts = useOrderDiscounts({
    station,
    userId,
    // The coupons come out of this very hook, so the mode can't be handed in as a value; the hook
    // calls back with them.
    mode: coupons => priced(settle(coupons).mode),
    modes: sold,
    isFree: from.isFree && money.settled && !paysInPartnerPoints,
    points: paysInPartnerPoints ? undefined : points.paid,
    onlyCoupons: true,
  })
  const { coupons, prices } = discounts
  // Before the coupons have loaded, the mode is settled as if there were none.
  const { modes, mode } = settle(coupons.data ?? [])

  const payOptions = getMicroConfigPayType(station, { restAmount, partnerPoints })
  const [chosenPay, choosePay] = useState<number>()
  // Settled from the price before discounts, whereas the obstacle further down is judged by the
  // total after them.
  const payType = settlePayType({ options: payOptions, price: prices.initial, restAmount, chosen: chosenPay })
  const avoidance = useAvoidMode(station)
  const password = usePointPassword()

  function start() {
    // With no mode there is nothing to order, and the request couldn't be built.
    if (!mode) return
    // The request carries the total as text with two decimals as well, so 12.5 goes along as
    // '12.50'.
    const { total } = prices
    const request = machineOrderRequest({
      station,
      deviceNo,
      mode,
      prices: { ...prices, totalText: total.toFixed(2) },
      coupon: coupons.chosen,
      pointsOf: points.used && !paysInPartnerPoints ? userId : undefined,
      payType: payType ?? enum_micro_pay.WXPAY_APP,
      avoidsRoof: avoidance.avoidsRoof,
      userId,
    })
    // the last points may be worth more than is due
    if (request.pointPayCommand?.type === enum_micro_pay.POINT_PAY) request.pointPayCommand.price = prices.pointsWorth
    const { phone } = money
    const pay = wayToPay({ total, payType, partnerPoints, phone, station, askPassword: password.ask })
    // The purchase begins only once the safety check calls back. Request and way to pay are built
    // before it, so they keep the choices from the moment the driver pressed start.
    safety.check(() => purchase.buy(request, pay))
  }

  // What the start button decides by. A mode at hand counts as ready even if a later load failed.
  // The price counts as known only when no earlier order comes first and modes, money and points
  // have settled; coupons are waited for too, unless the driver pays in partner points.
  const state: StartState = {
    machine: from.machine,
    signedIn,
    modes: mode ? 'ready' : goods.failed ? 'missing' : 'loading',
    isPriced:
      from.isFree && goods.settled && money.settled && points.settled && (paysInPartnerPoints || coupons.settled),
    ordering: purchase.busy,
    obstacle: payObstacle({ payType, total: prices.total, restAmount }),
  }
  return {
    state,
    goods,
    modes,
    mode,
    selectMode(next: WashMode) {
      // Ids are compared as text, so 505 and '505' are the same mode and tapping the current one
      // again keeps the pay type.
      const isOther = String(next.id) !== String(mode?.id)
      // Leaving the fast mode drops the pay type picked for it; a change between two other modes
      // keeps the pick.
      if (isOther && mode?.carWashModeCode === enum_wash_model.MODEL_FAST) choosePay(undefined)
      chooseMode(next.id)
    },
    coupons: {
      ...coupons,
      choose(coupon?: OrderCoupon) {
        // The pick belonged to the price before this coupon, so the pay type is settled anew, also
        // when the coupon is taken away.
        choosePay(undefined)
        coupons.choose(coupon)
      },
    },
    points,
    prices,
    money,
    payOptions,
    payType,
    choosePay,
    avoidance,
    password,
    start,
    /** Prices, coupons and accounts as the service knows them now. */
    reload() {
      goods.reload()
      coupons.reload()
      money.reload()
    },
  }
}

/**
 * Taken from what the hook returns, so there is no second list of fields to keep in step.
 */
export type TunnelOrder = ReturnType<typeof useTunnelOrder>
