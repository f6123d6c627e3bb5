/*
 * Shows the price rows and the total of the order, with a badge and another look for members.
 * Opening a discount sheet and logging in are left to the caller.
 */
import { PriceRows } from '@/buying/discounts/PriceRows'
import { Card } from '@/components/parts/Card'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { totalOf } from '../shared/orderView'
import styles from './order.module.css'
import type { RobotOrder } from './useRobotOrder'

interface PriceCardProps {
  order: RobotOrder
  onOpen: (sheet: 'coupons' | 'rights' | 'points') => void
  onLogIn: () => void
}

export function PriceCard({ order, onOpen, onLogIn }: PriceCardProps) {
  // Only undefined counts as not yet known and shows the skeleton; a total of 0 is shown as ¥0.
  const total = totalOf(order.state)
  return (
    <Card
      title={<>价格明细{order.isMember && <span className={styles.memberBadge}>会员权益</span>}</>}
      className={order.isMember ? styles.member : ''}
    >
      <PriceRows order={order} onOpen={onOpen} onLogIn={onLogIn} />
      <p className={styles.total}>合计 {total === undefined ? <Skeleton width={64} height={22} /> : <b>¥{total}</b>}</p>
    </Card>
  )
}
