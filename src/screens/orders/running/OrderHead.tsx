/*
 * Draws the head of the running order page: title, wash mode, a progress ring and a status line.
 * What stands in the ring follows from the order: a car while there is none, the emergency stop
 * while isServing holds, and a check mark otherwise. A successful stop passes from EmergencyStop
 * through offerHelp to the caller, and then to a dialog from which the hotline can be dialled.
 */
import { IconCar, IconCheck } from '@tabler/icons-react'
import type { WashModeItem } from '@/api/machineInfo'
import type { WashOrderDetail } from '@/api/washOrders'
import { callHotLine, hotLineNumber } from '@/models/contact'
import { reportEvent } from '@/models/reportEvent'
import { showModal } from '@/platform/dialogs'
import { EmergencyStop } from '@/running/EmergencyStop'
import { ProgressRing } from '@/running/ProgressRing'
import { isServing } from '@/running/washProgress'
import styles from './head.module.css'
import { washStatusText } from './orderTexts'

interface OrderHeadProps {
  order?: WashOrderDetail
  mode?: WashModeItem
  /**
   * In percent. useRunningOrder holds it at 99 or below until the order is over, then sets 100.
   */
  progress: number
  /**
   * Shown only while the order is neither complete nor called off; washStatusText uses its own
   * words in those cases.
   */
  step: string
  stationNum?: number
  onStopped: () => void
}

export function OrderHead({ order, mode, progress, step, stationNum, onStopped }: OrderHeadProps) {
  // The caller is told before the dialog opens, so the quicker polling in useRunningOrder starts
  // at once and doesn't wait for the driver to answer.
  function offerHelp() {
    onStopped()
    reportEvent('order_detail_restart_modal_pv')
    showModal({
      title: '遇到问题或需重新扫码洗车',
      content: '请联系客服',
      cancelText: '取消',
      cancelColor: '#333',
      confirmText: '联系客服',
      confirmColor: '#333',
      // Both buttons end up here, so a cancel is reported too, but only a confirmation dials.
      success({ confirm }) {
        reportEvent(confirm ? 'order_detail_restart_modal_service' : 'order_detail_restart_modal_cancel')
        if (confirm) callHotLine(hotLineNumber(stationNum))
      },
    })
  }
  return (
    <header className={styles.head}>
      <h2>{order?.orderTitle || '智能洗车'}</h2>
      <p>{mode?.carWashContent?.replaceAll(',', ' · ')}</p>
      <ProgressRing className={styles.ring} progress={progress} alarm={order?.isAlarm}>
        {!order && <IconCar className={styles.waiting} stroke={1.2} aria-hidden />}
        {order && !isServing(order) && <IconCheck className={styles.badge} stroke={2.6} aria-hidden />}
        {order && isServing(order) && (
          <EmergencyStop
            className={styles.stop}
            order={order}
            waiting={{ text: '正在关闭洗车机' }}
            refusal="洗车机关闭失败，请重试"
            onStopped={offerHelp}
            onStep={vdl_type => reportEvent('emergency_stop', { vdl_type })}
          />
        )}
      </ProgressRing>
      <output className={styles.status}>{order ? washStatusText(order, step) : '正在连接洗车机'}</output>
    </header>
  )
}
