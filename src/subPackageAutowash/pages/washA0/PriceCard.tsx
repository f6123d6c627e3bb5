/*
 * Shows what coupons and rights take off the price, and the total. The figures come ready from the
 * order; this card turns them into rows and decides what a tap on a row leads to. It changes
 * nothing itself except to reload a discount that has failed.
 */
import { Card } from '@/components/parts/Card'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { DiscountRows } from '@/wash/order/DiscountRows'
import { couponRow, loadingOf, rightsRow } from '@/wash/order/discountView'
import styles from './order.module.css'
import { totalOf } from './orderView'
import type { RobotOrder } from './useRobotOrder'

interface PriceCardProps {
  order: RobotOrder
  onOpen: (sheet: 'coupons' | 'rights') => void
  onLogIn: () => void
}

export function PriceCard({ order: { state, discounts, prices, isMember }, onOpen, onLogIn }: PriceCardProps) {
  const { coupons, rights } = discounts
  // a right may yet take the coupon's place
  const couponChoice = { settled: coupons.settled && rights.settled, failed: coupons.failed }
  // Undefined while the price may still change, which draws a skeleton in place of a sum.
  const total = totalOf(state)

  // Returns the handler for one row. A guest is sent to log in before a failure is looked at,
  // since reloading wouldn't help without a driver. While signedIn is undefined, the later cases
  // apply.
  const tap = (name: 'coupons' | 'rights') => () => {
    if (state.signedIn === false) onLogIn()
    else if (discounts[name].failed) discounts[name].reload()
    else onOpen(name)
  }
  return (
    <Card
      title={<>价格明细{isMember && <span className={styles.memberBadge}>会员权益</span>}</>}
      className={isMember ? styles.member : ''}
    >
      <DiscountRows
        coupon={couponRow(loadingOf(state, couponChoice), coupons.usable.length, coupons.chosen, prices.byCoupon)}
        rights={rightsRow(loadingOf(state, rights), rights.offered, rights.needsBind, prices.byRights)}
        onShowCoupon={tap('coupons')}
        onShowRights={tap('rights')}
      />
      <p className={styles.total}>合计 {total === undefined ? <Skeleton width={64} height={22} /> : <b>¥{total}</b>}</p>
    </Card>
  )
}
