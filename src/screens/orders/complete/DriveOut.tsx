import type { OrderBaseInfo } from '@/api/washOrders'
import { isComplete } from '@/running/receipt'
import styles from './complete.module.css'

/** By then the car has left, or the driver looks at an old receipt. */
const LASTS = 5 * 60_000

/** Tells the driver whose machine has just finished to make room for the next car. */
export const DriveOut = ({ order }: { order: OrderBaseInfo }) =>
  isComplete(order) && !order.isEmergency && Date.now() - (order.serviceEndTime ?? 0) < LASTS ? (
    <p className={styles.driveOut} role="status">
      洗车已完成
      <b>请驶离洗车区域</b>
    </p>
  ) : null
