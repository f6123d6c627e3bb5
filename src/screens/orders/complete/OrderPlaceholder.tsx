/*
 * Grey bars in a card that hold the place of the receipt until the order has been read.
 */
import { Card } from '@/components/parts/Card'
import { Skeleton } from '@/components/skeleton/Skeleton'
import styles from './complete.module.css'

export const OrderPlaceholder = () => (
  <Card className={styles.loading}>
    <Skeleton width={180} height={20} />
    <Skeleton width={240} />
    <Skeleton width={320} height={56} />
    <Skeleton width={320} />
    <Skeleton width={320} />
  </Card>
)
