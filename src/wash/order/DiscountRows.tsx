/*
 * Draws the coupon and rights rows of an order, each a button that reports a tap to its own
 * callback. What a row says and how it looks comes ready-made in its `Discount`.
 */
import { IconChevronRight, IconDiamond } from '@tabler/icons-react'
import type { ReactNode } from 'react'
import { Skeleton } from '@/components/skeleton/Skeleton'
import styles from './discounts.module.css'
import type { Discount } from './discountView'

interface DiscountRowsProps {
  coupon: Discount
  rights: Discount
  onShowCoupon: () => void
  onShowRights: () => void
}

export const DiscountRows = ({ coupon, rights, onShowCoupon, onShowRights }: DiscountRowsProps) => (
  <>
    <Row icon={<span className={styles.badge}>券</span>} name="优惠券" discount={coupon} onClick={onShowCoupon} />
    <Row icon={<IconDiamond stroke={1.8} aria-hidden />} name="权益抵扣" discount={rights} onClick={onShowRights} />
  </>
)

interface RowProps {
  icon: ReactNode
  name: string
  discount: Discount
  onClick: () => void
}

/**
 * `kind` doubles as a class name in the style sheet. While it is 'loading' a skeleton takes the
 * arrow's place, but the row can still be tapped.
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
