/*
 * Fills the place of an order with a notice and a retry button, or with grey shapes in a card.
 */
import { Skeleton } from '@/components/skeleton/Skeleton'
import styles from './complete.module.css'

interface OrderPlaceholderProps {
  /**
   * False is taken as still loading, so the caller has to drop the placeholder once the order is
   * there.
   */
  failed: boolean
  retry: () => void
}

/** Stands in for an order that is loading or couldn't be loaded. */
export const OrderPlaceholder = ({ failed, retry }: OrderPlaceholderProps) =>
  failed ? (
    <div className={styles.failed}>
      <p>订单加载失败</p>
      <button type="button" onClick={retry}>
        重试
      </button>
    </div>
  ) : (
    <section className={`${styles.card} ${styles.loading}`}>
      <Skeleton width={180} height={20} />
      <Skeleton width={240} />
      <Skeleton width={320} height={56} />
      <Skeleton width={320} />
      <Skeleton width={320} />
    </section>
  )
