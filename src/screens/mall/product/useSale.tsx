/*
 * Leads the driver from the tap on the buy button to the payment and on to what follows the
 * delivery. nextStep picks one step at a time from login, car and distance, and the matching entry
 * in steps acts on it. A login interrupts the purchase; the goesOn flag, which the caller holds,
 * makes it continue once the user and the need for a car are known. What was bought is kept here
 * to decide whether a plate must still be set.
 */
import { useEffect, useState } from 'react'
import { Analytics } from '@/api/analytics'
import type { IPointOrder } from '@/api/mall'
import { usePointOrder } from '@/buying/pointOrder/usePointOrder'
import { rightKindOf } from '@/components/rights/rightMap'
import { enum_product_type } from '@/constants/mall'
import { pages } from '@/constants/pages'
import { updateCouponCountModel, updateUserVipModels } from '@/models/memberRefresh'
import { reportAction } from '@/models/reportAction'
import { withDriver } from '@/models/withDriver'
import { showModal, showToast } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import { useLatest, usePageParams } from '@/platform/page'
import { useThrottle } from '@/utils/useThrottle'
import { nextStep, notForSale } from './sale'
import type { Car } from './useCar'
import { useNeedsPlate } from './useNeedsPlate'
import type { Product } from './useProduct'
import type { Reach } from './useReach'

/** Rights with a higher id have a list of their own, which opens after the purchase. */
const LAST_SIMPLE_RIGHT = 2

const askWhetherFar = (metres: number, buy: () => void) => {
  const report = (what: string) => Analytics.onEventObject(`coupon_buy_detail_far_modal_${what}`)
  report('pv')
  // Kilometres are cut off, not rounded: 120900 metres show as 120. The order is placed only after
  // the driver confirms.
  showModal({
    content: `你当前所在位置附近无可用站点，最近的可用站点距你${Math.trunc(metres / 1000)}千米，是否确认下单？`,
    success({ confirm }) {
      report(confirm ? 'ok' : 'cancel')
      if (confirm) buy()
    },
  })
}

interface Sale {
  product: Product
  userId: number | string | undefined
  car: Car
  reach: Reach
  goesOn: boolean
  goOn: (goesOn: boolean) => void
  showCar: () => void
}

/** Asks the driver everything that matters before the payment: login, car and distance. */
export function useSale({ product, userId, car, reach, goesOn, goOn, showCar }: Sale) {
  const params = usePageParams()
  const [isBought, setBought] = useState(false)
  const [bought, keep] = useState<IPointOrder>()
  const order = usePointOrder({
    subject: product.productCode,
    tenantId: product.tenantId,
    onRefused: product.reload,
    // Coupons change the member's data and coupon count, so both are refreshed. Rights of a higher
    // kind leave for their own list and never set isBought, so neither the success state nor the
    // plate check starts for them.
    onDelivered(delivered) {
      keep(delivered)
      if (product.productType !== enum_product_type.equity) {
        updateUserVipModels()
        updateCouponCountModel()
      } else if (rightKindOf(product.productCode) > LAST_SIMPLE_RIGHT) return navigateTo(pages.club.rights({ type: 2 }))
      setBought(true)
    },
  })

  const buy = () =>
    order.buy({
      goods: [{ skuId: product.skuId, count: 1 }],
      cash: product.cash,
      point: product.point,
      shareId: params.shrareId,
      plate: car.car?.autoNo,
    })

  // Typed by the results of nextStep, so a new step there doesn't compile until it is handled
  // here.
  const steps: Record<ReturnType<typeof nextStep>, () => void> = {
    login: () => void withDriver(() => goOn(true)),
    // A failed check is started again by the tap; otherwise the driver is only asked to be
    // patient.
    wait() {
      showToast(car.failed ? '网络异常，请重试' : '正在确认是否需要绑定车牌，请稍候')
      if (car.failed) car.reload()
    },
    car() {
      showToast('请设置车牌')
      showCar()
    },
    // nextStep returns far only if farAway is given, so the 0 just satisfies the type.
    far: () => askWhetherFar(reach.farAway ?? 0, buy),
    buy,
  }

  const obstacle = notForSale(product, product.offerEnds)
  const proceed = useLatest(() => {
    const { isNeeded: needsCar, car: chosen } = car
    steps[nextStep({ isSignedIn: !!userId, needsCar, hasCar: !!chosen?.id, farAway: reach.farAway })]()
  })
  // Without an answer about the car, going on would only end in the wait step.
  const isReady = !!userId && car.isNeeded !== undefined && !obstacle
  useEffect(() => {
    if (!goesOn || !isReady) return
    // The flag is cleared first; left on, it would start another purchase the next time isReady
    // turns true.
    goOn(false)
    proceed()
  }, [goesOn, isReady, goOn, proceed])

  // The tap is reported even if the product can't be bought.
  const tap = useThrottle(() => {
    reportAction('mall_product_buy', product.offerEnds ? 'limited' : 'normal', params)
    if (!obstacle) proceed()
  })

  // The order is passed on only while isBought is set, so closing also ends the plate check.
  const needsPlate = useNeedsPlate(isBought ? bought : undefined, product.productType === enum_product_type.equity)
  return { obstacle, order, tap, isBought, needsPlate, close: () => setBought(false) }
}
