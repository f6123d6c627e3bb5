/*
 * Draws the rows for coupon, rights and points below one another. Each row is a button that shows
 * a ready-made Discount, so the wording and the state are decided before they get here, and a tap
 * only calls the handler for that row.
 */
import { IconChevronRight, IconCoin, IconDiamond } from '@tabler/icons-react'
import type { ReactNode } from 'react'
import { Skeleton } from '@/components/skeleton/Skeleton'
import styles from './discounts.module.css'
import type { Discount } from './discountView'

interface DiscountRowsProps {
  coupon: Discount
  rights: Discount
  /**
   * Without it the points row is left out altogether.
   */
  points?: Discount
  onShowCoupon: () => void
  onShowRights: () => void
  onShowPoints?: () => void
}

export const DiscountRows = ({ coupon, rights, points, ...on }: DiscountRowsProps) => (
  <>
    <Row icon={<span className={styles.badge}>券</span>} name="优惠券" discount={coupon} onClick={on.onShowCoupon} />
    <Row icon={<IconDiamond stroke={1.8} aria-hidden />} name="权益抵扣" discount={rights} onClick={on.onShowRights} />
    {points && (
      <Row icon={<IconCoin stroke={1.8} aria-hidden />} name="积分抵扣" discount={points} onClick={on.onShowPoints} />
    )}
  </>
)

interface RowProps {
  icon: ReactNode
  name: string
  discount: Discount
  onClick?: () => void
}

/**
 * `kind` also picks the class from the CSS module, so a new kind needs a class of that name to get
 * its own look. While loading, a skeleton stands in for the text and the arrow is hidden, but the
 * button can still be tapped.
 */
const Row = ({ icon, name, discount: { kind, text }, onClick }: RowProps) => (
  <button type="button" className={styles.row} onClick={onClick}>
    {icon}
    {name}
    <span className={`${styles.value} ${styles[kind]}`}>
      {kind === 'loading' && <Skeleton width={56} />}
      {text}
    </span>
    {kind !== 'loading' && <IconChevronRight className={styles.arrow} aria-hidden />}
  </button>
)
