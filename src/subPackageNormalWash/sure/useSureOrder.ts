/*
 * Gathers the state of one order for the page and the pay chain. Station and driver give the
 * money, the bank's right and the modes; together with the plate these feed the discounts, which
 * yield mode and prices. From the prices follow the way to pay and finally `state`, the summary
 * from which the pay button is decided. Paying in partner points switches the other discounts off
 * along the way.
 */
import { useState } from 'react'
import type { Id } from '@/api/records'
import { enum_wash_model } from '@/constants/products'
import type { StationOfMachine } from '@/models/machineStation'
import type { OrderCoupon } from '@/models/orderCoupon'
import type { Driver } from '@/models/useDriver'
import { pageAddress, reLaunch } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { priceText } from '@/utils/money'
import { settlePayType } from '@/wash/machineWash/payType'
import { useAvoidMode } from '@/wash/machineWash/useAvoidMode'
import { useCarSafety } from '@/wash/machineWash/useCarSafety'
import { useDriverMoney } from '@/wash/machineWash/useDriverMoney'
import { useMachinePurchase } from '@/wash/machineWash/useMachinePurchase'
import { useOpenOrder } from '@/wash/machineWash/useOpenOrder'
import { useParkingWatch } from '@/wash/machineWash/useParkingWatch'
import { settleMode } from '@/wash/machineWash/washModes'
import { SMOOTH_RIGHT } from '@/wash/order/boundRights'
import { useOrderDiscounts } from '@/wash/order/useOrderDiscounts'
import { useOrderPoints } from '@/wash/order/useOrderPoints'
import { getMicroConfigPayType } from '@/wash/payment/payOptions'
import { useGantryModes } from '../shared/useGantryModes'
import type { SureState } from './sureButton'
import { useBankRight } from './useBankRight'

/**
 * Kept outside the hook, so each render passes the same object.
 */
const rules = { failsByClock: false, keepsTimeLeft: false }

const followWash = (orderId: Id) => reLaunch(pageAddress('/subPackageOrder/pages/index', { service: true, orderId }))

interface SureOrderFor {
  driver: Driver
  station?: StationOfMachine
}

/** The order of a parked car: what it costs, how it is paid, and what has become of it. */
export function useSureOrder({ driver: { userId, isKnown }, station }: SureOrderFor) {
  const { factoryId: deviceNo = '', modeId, source } = usePageParams()
  // `reload` is wrapped because it uses values that are set further down; by the time it is called
  // they exist.
  const purchase = useMachinePurchase({ deviceNo, userId, rules, onStarted: followWash, onOutdated: () => reload() })
  const earlier = useOpenOrder({ station, userId, onStarting: purchase.resume })
  // A guest has no earlier order to look for; a signed-in driver has to wait until that search is
  // done.
  const isFree = isKnown && (!userId || earlier.isChecked)
  // While a purchase is waiting, the watch gets no station.
  const machine = useParkingWatch({ station: purchase.waiting ? undefined : station })

  const safety = useCarSafety(station)
  const money = useDriverMoney({ station, userId, isFromPartner: !!source })
  const { paysInPartnerPoints, partnerPoints, restAmount, phone } = money
  const bank = useBankRight({ station, userId, phone })
  // Held back until it is known who is signed in, so the modes aren't asked for with a user who is
  // still uncertain.
  const goods = useGantryModes({ station: isKnown ? station : undefined, userId, plate: safety.plate })
  const modes = goods.data ?? []
  // Handed over as a function because the mode depends on the coupons, which the discounts hook
  // itself holds.
  const settle = (coupons: OrderCoupon[]) => settleMode({ modes, coupons, paysInPartnerPoints, chosenId: modeId }).mode

  const points = useOrderPoints(station, userId, !partnerPoints)
  // With partner points `isFree` is false here and no points are passed, so these don't mix with
  // other discounts.
  const discounts = useOrderDiscounts({
    station,
    userId,
    mode: settle,
    modes,
    plate: safety.plate,
    isFree: isFree && money.settled && !paysInPartnerPoints,
    points: paysInPartnerPoints ? undefined : points.paid,
    isReserved: true,
    lastResort: bank.right,
  })
  const { coupons, rights, prices, mode } = discounts

  const options = station ? getMicroConfigPayType(station, { restAmount, partnerPoints }) : []
  // Undefined until the driver chooses; `settlePayType` then gets only the options, the money and
  // the preset to go by.
  const [chosenPay, choosePay] = useState<number>()
  // a quick wash is paid as the driver says
  const preset = mode?.carWashModeCode === enum_wash_model.MODEL_FAST ? null : undefined
  const payType = settlePayType({ options, price: prices.initial, restAmount, chosen: chosenPay, preset })
  const avoidance = useAvoidMode(station)

  function reload() {
    // Covers what the price is built from; the driver's choices, such as the way to pay, aren't
    // reset here.
    for (const one of [goods, coupons, rights, money, bank]) one.reload()
  }

  // The unlimited right depends on the plate, so with it on offer the state waits until the camera
  // has seen the car.
  const hasSmooth = rights.offered.some(({ equitiesId }) => Number(equitiesId) === SMOOTH_RIGHT)
  // `signedIn` has three values, undefined meaning not known yet. A price counts as known only
  // when each of its sources has settled; with partner points, coupons and rights are left out of
  // that, as they would hold the button back for nothing. If the first option is enabled then, the
  // total reads '0'.
  const state: SureState = {
    machine,
    signedIn: isKnown ? !!userId : undefined,
    goods: mode ? 'ready' : goods.failed ? 'missing' : 'loading',
    isPriced:
      isFree &&
      money.settled &&
      points.settled &&
      bank.isKnown &&
      (paysInPartnerPoints || (coupons.settled && rights.settled)),
    waitsForPlate: hasSmooth && !safety.isSeen,
    ordering: purchase.busy,
    total: paysInPartnerPoints && options[0]?.enable ? '0' : priceText(prices.total),
    before: priceText(prices.initial),
  }
  return {
    state,
    deviceNo,
    purchase,
    machine,
    safety,
    money,
    bank,
    goods,
    mode,
    discounts,
    prices,
    points,
    options,
    payType,
    choosePay,
    avoidance,
  }
}

export type SureOrder = ReturnType<typeof useSureOrder>
