/*
 * A banner that invites the driver to evaluate the wash and opens the evaluation page for the
 * order.
 */
import { IconChevronRight, IconStarFilled } from '@tabler/icons-react'
import type { Id } from '@/api/records'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import styles from './cards.module.css'

/**
 * Decoration only: the stars are hidden from screen readers, and tapping one grades nothing.
 */
const STARS = [1, 2, 3, 4, 5]

export const EvaluateBanner = ({ orderId }: { orderId: Id }) => (
  <button
    type="button"
    className={styles.invite}
    onClick={() => navigateTo(pages.orders.evaluate({ orderId, isModify: false }))}
  >
    {STARS.map(star => (
      <IconStarFilled key={star} aria-hidden />
    ))}
    <span>感觉不错，给个评价吧</span>
    <IconChevronRight stroke={1.8} aria-hidden />
  </button>
)
