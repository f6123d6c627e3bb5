import type { ComponentProps } from 'react'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { DiscountRows } from './DiscountRows'
import styles from './order.module.css'

interface PriceCardProps extends ComponentProps<typeof DiscountRows> {
  /** Absent while it may still change. */
  total?: string
  isMember: boolean
}

export const PriceCard = ({ total, isMember, ...rows }: PriceCardProps) => (
  <section className={`${styles.card} ${isMember ? styles.member : ''}`}>
    <h2>价格明细{isMember && <span className={styles.memberBadge}>会员权益</span>}</h2>
    <DiscountRows {...rows} />
    <p className={styles.total}>合计 {total === undefined ? <Skeleton width={64} height={22} /> : <b>¥{total}</b>}</p>
  </section>
)
