import { IconInfoCircle } from '@tabler/icons-react'
import type { Numeric } from '@/api/records'
import { Skeleton } from '@/components/skeleton/Skeleton'
import styles from './order.module.css'

interface ServiceCardProps {
  /** Absent while they load. */
  service?: { minutes: Numeric; price: string }
  isMember: boolean
  onShowInfo: () => void
  /** There when the price couldn't be loaded. */
  retry?: () => void
}

export const ServiceCard = ({ service, isMember, onShowInfo, retry }: ServiceCardProps) => (
  <section className={`${styles.card} ${isMember ? styles.member : ''}`}>
    <h2>服务明细</h2>
    <div className={styles.service}>
      <button type="button" onClick={onShowInfo}>
        单次洗车{service?.minutes}
        {service?.minutes && '分钟'}
        <IconInfoCircle stroke={1.8} aria-label="收费说明" />
      </button>
      {retry && (
        <button type="button" className={styles.retry} onClick={retry}>
          重新加载
        </button>
      )}
      {service ? <b>{service.price === '--' ? '--' : `¥${service.price}`}</b> : <Skeleton width={44} />}
    </div>
    <p className={styles.contents}>畅用冲水、普通泡沫及工具</p>
  </section>
)
