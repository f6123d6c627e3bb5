/*
 * Shows the single wash with its minutes and price, and opens the note on charges when tapped. The
 * button is disabled until the wash is known, since that note repeats its minutes.
 */
import { IconInfoCircle } from '@tabler/icons-react'
import { Card } from '@/components/parts/Card'
import { Skeleton } from '@/components/skeleton/Skeleton'
import styles from './order.module.css'
import type { RobotOrder } from './useRobotOrder'

interface ServiceCardProps {
  order: RobotOrder
  onShowInfo: () => void
}

/**
 * A known wash shows its price even if the goods failed; a failure without one shows '--', and
 * only an open load shows the skeleton.
 */
export const ServiceCard = ({ order: { wash, goods, isMember }, onShowInfo }: ServiceCardProps) => (
  <Card title="服务明细" className={isMember ? styles.member : ''}>
    <div className={styles.service}>
      <button type="button" disabled={!wash} onClick={onShowInfo}>
        单次洗车{wash && `${wash.washSetDefaultTime}分钟`}
        <IconInfoCircle stroke={1.8} aria-label="收费说明" />
      </button>
      {goods.failed && (
        <button type="button" className={styles.retry} onClick={goods.reload}>
          重新加载
        </button>
      )}
      {wash || goods.failed ? <b>{wash ? `¥${wash.factoryPrice}` : '--'}</b> : <Skeleton width={44} />}
    </div>
    <p className={styles.contents}>畅用冲水、普通泡沫及工具</p>
  </Card>
)
