/*
 * Stands in for a queue card with fixed-size placeholders for the picture and two lines of text,
 * plus time slots without data.
 */
import { Skeleton } from '@/components/skeleton/Skeleton'
import { TimeSlots } from '@/components/station/TimeSlots'
import styles from './queueList.module.css'

export const QueueCardSkeleton = () => (
  <div className={styles.skeleton}>
    <Skeleton width={351} height={196} />
    <div className={styles.skeletonHead}>
      <Skeleton width={140} height={18} />
      <Skeleton width={90} height={14} />
    </div>
    <TimeSlots />
  </div>
)
