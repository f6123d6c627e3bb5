/*
 * Shows the head of a merchant's card: seller, product and remaining details, with room for the
 * caller's own content below. Missing parts are left out, except the product, which becomes "-".
 */
import { IconBuildingStore } from '@tabler/icons-react'
import type { ReactNode } from 'react'
import styles from './merchant.module.css'

interface MerchantCardProps {
  seller?: string
  product?: string
  /**
   * A text rather than a number, so "0" still counts as present and is shown.
   */
  days?: string
  children?: ReactNode
}

export const MerchantCard = ({ seller, product, days, children }: MerchantCardProps) => (
  <section className={styles.card}>
    <span className={styles.sign}>
      <IconBuildingStore stroke={1.5} aria-hidden />
    </span>
    <div className={styles.names}>
      {seller && <p>{seller}</p>}
      <h2>{product || '-'}</h2>
    </div>
    {days && (
      <p className={styles.days}>
        <b>{days}</b>天
      </p>
    )}
    <div className={styles.more}>{children}</div>
  </section>
)
