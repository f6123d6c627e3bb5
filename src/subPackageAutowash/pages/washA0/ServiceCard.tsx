/*
 * Shows the length and price of the single wash on offer. The price has three looks: the sum once
 * the wash is there, "--" when only retry is given, and a skeleton while neither is.
 */
import { IconInfoCircle } from '@tabler/icons-react'
import { Skeleton } from '@/components/skeleton/Skeleton'
import type { WashMode } from '@/models/autowashModel'
import styles from './order.module.css'

interface ServiceCardProps {
  /** Absent while it loads. */
  wash?: WashMode
  isMember: boolean
  onShowInfo: () => void
  /** There when the machine's price couldn't be read. */
  retry?: () => void
}

/**
 * The factoryPrice shown is for the whole wash, as loadGoods has multiplied the price of a minute
 * by the minutes: 1.5 a minute for 20 minutes gives 30.
 */
export const ServiceCard = ({ wash, isMember, onShowInfo, retry }: ServiceCardProps) => (
  <section className={`${styles.card} ${isMember ? styles.member : ''}`}>
    <h2>服务明细</h2>
    <div className={styles.service}>
      <button type="button" onClick={onShowInfo}>
        单次洗车{wash && `${wash.washSetDefaultTime}分钟`}
        <IconInfoCircle stroke={1.8} aria-label="收费说明" />
      </button>
      {retry && (
        <button type="button" className={styles.retry} onClick={retry}>
          重新加载
        </button>
      )}
      {wash || retry ? <b>{wash ? `¥${wash.factoryPrice}` : '--'}</b> : <Skeleton width={44} />}
    </div>
    <p className={styles.contents}>畅用冲水、普通泡沫及工具</p>
  </section>
)
