/*
 * Connects the state of an order to its discount rows. It works out for each row whether its data
 * is ready, has the text made from that, and turns a tap into logging in, loading again or opening
 * a sheet.
 */
import { DiscountRows } from './DiscountRows'
import { type Buyer, couponRow, loadingOf, pointsRow, rightsRow } from './discountView'
import type { OrderPrices } from './orderPrices'
import type { OrderDiscounts } from './useOrderDiscounts'
import type { OrderPoints } from './useOrderPoints'

interface PriceRowsProps {
  order: {
    state: Buyer
    discounts: OrderDiscounts
    prices: OrderPrices
    points?: OrderPoints
  }
  onOpen: (sheet: 'coupons' | 'rights' | 'points') => void
  onLogIn: () => void
}

export function PriceRows({ order: { state, discounts, prices, points }, onOpen, onLogIn }: PriceRowsProps) {
  const { coupons, rights } = discounts
  // until the rights are known, one of them may still replace the coupon
  const couponChoice = { settled: coupons.settled && rights.settled, failed: coupons.failed }

  const loads = { coupons, rights, points }
  // The order of the checks matters: a guest is sent to log in even if a load has failed, and a
  // failed load is repeated instead of opening a sheet without data. `signedIn` still undefined
  // doesn't count as a guest.
  const tap = (name: keyof typeof loads) => () => {
    if (state.signedIn === false) onLogIn()
    else if (loads[name]?.failed) loads[name].reload()
    else onOpen(name)
  }
  const pointsLoading =
    points && loadingOf(state, { settled: points.settled && couponChoice.settled, failed: points.failed })
  // The points row waits for coupons and rights as well as for the points themselves. Points that
  // aren't used are passed on as 0 yuan, which makes the row show the balance instead of an
  // amount.
  return (
    <DiscountRows
      coupon={couponRow(loadingOf(state, couponChoice), coupons.usable.length, coupons.chosen, prices.byCoupon)}
      rights={rightsRow(loadingOf(state, rights), rights.offered, rights.needsBind, prices.byRights)}
      points={pointsLoading && pointsRow(pointsLoading, { ...points, money: points.used ? prices.byPoints : 0 })}
      onShowCoupon={tap('coupons')}
      onShowRights={tap('rights')}
      onShowPoints={tap('points')}
    />
  )
}
