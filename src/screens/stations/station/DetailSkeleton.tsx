/*
 * Fills the place of the station's details until they are loaded, with one section for the basic
 * facts and time slots and a second one for a heading and three rows.
 */
import { Skeleton } from '@/components/skeleton/Skeleton'
import { TimeSlots } from '@/components/station/TimeSlots'
import styles from './station.module.css'

export const DetailSkeleton = () => (
  <>
    <div className={styles.section}>
      <Skeleton width={160} height={22} />
      <Skeleton width={200} />
      <Skeleton width={343} height={48} />
      <Skeleton width={343} height={72} />
      <TimeSlots />
    </div>
    <div className={styles.section}>
      <Skeleton width={80} height={20} />
      <Skeleton width={343} height={60} />
      <Skeleton width={343} height={60} />
      <Skeleton width={343} height={60} />
    </div>
  </>
)
