/*
 * Draws a compact progress bar for an order that is already loaded, with its title, status and
 * ring, and a stop button while isServing holds. After a stop, offerHelp informs the caller first
 * and then offers the hotline for the station.
 */
import type { WashOrderDetail } from '@/api/washOrders'
import { EmergencyStop } from '@/running/EmergencyStop'
import { offerHotLine } from '@/running/offerHotLine'
import { ProgressRing } from '@/running/ProgressRing'
import { isServing } from '@/running/washProgress'
import { washStatusText } from './orderTexts'
import styles from './progress.module.css'

interface ServiceProgressCardProps {
  order: WashOrderDetail
  /**
   * May have a fraction. The ring gets it unchanged, but the text is rounded down: 99.9 reads 99%,
   * so 100% appears only when the value has really got there.
   */
  progress: number
  stationNum?: number
  onStopped: () => void
}

export function ServiceProgressCard({ order, progress, stationNum, onStopped }: ServiceProgressCardProps) {
  function offerHelp() {
    onStopped()
    offerHotLine(stationNum)
  }
  return (
    <div className={styles.bar}>
      <p>
        <b>【{order.orderTitle || '智能洗车'}】</b>
        {washStatusText(order, '正在服务中')}
      </p>
      {isServing(order) && (
        <EmergencyStop className={styles.stop} order={order} refusal="洗车机关闭失败，请重试" onStopped={offerHelp} />
      )}
      <ProgressRing className={styles.ring} progress={progress} alarm={order.isAlarm}>
        {Math.floor(progress)}%
      </ProgressRing>
    </div>
  )
}
