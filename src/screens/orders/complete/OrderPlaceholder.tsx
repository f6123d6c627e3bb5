import { Card } from '@/components/parts/Card'
import { StateView } from '@/components/parts/StateView'
import { Skeleton } from '@/components/skeleton/Skeleton'
import styles from './complete.module.css'

interface OrderPlaceholderProps {
  failed: boolean
  retry: () => void
}

/** Stands in for an order that is loading or couldn't be loaded. */
export const OrderPlaceholder = ({ failed, retry }: OrderPlaceholderProps) =>
  failed ? (
    <StateView cause="offline" title="订单加载失败" action={{ text: '重试', run: retry }} />
  ) : (
    <Card className={styles.loading}>
      <Skeleton width={180} height={20} />
      <Skeleton width={240} />
      <Skeleton width={320} height={56} />
      <Skeleton width={320} />
      <Skeleton width={320} />
    </Card>
  )
