import { dataOf } from '@/api/answer'
import { onPhone } from '@/api/phoneTime'
import { getWashorderDetailAPI, type OrderBaseInfo } from '@/api/washOrders'
import { useLoad } from '@/loading/useLoad'
import { isComplete } from '@/running/receipt'
import styles from './complete.module.css'

/** After that the car has left, or the driver is looking at an old receipt. */
const LASTS = 5 * 60_000

/** A machine that has stopped may stand in the way of the car, so the driver is not asked to leave then. */
export function DriveOut({ order, orderId }: { order: OrderBaseInfo; orderId: string }) {
  const isFresh = isComplete(order) && Date.now() - onPhone(order.serviceEndTime ?? 0) < LASTS
  const { data: wash } = useLoad(isFresh ? orderId : undefined, () => dataOf(getWashorderDetailAPI({ orderId })))
  if (!wash || wash.isAlarm || wash.isEmergency) return null
  return (
    <p className={styles.driveOut} role="status">
      洗车已完成
      <b>请驶离洗车区域</b>
    </p>
  )
}
