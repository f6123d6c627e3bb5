import { AppDialog } from '@/components/dialog/AppDialog'
import styles from './resume.module.css'

interface DeviceResumeModalProps {
  show: boolean
  isResuming: boolean
  onSubmit: () => void
  /** Given once the robot has failed to come back: the driver must be able to leave. */
  onEnd?: () => void
}

export const DeviceResumeModal = ({ show, isResuming, onSubmit, onEnd }: DeviceResumeModalProps) => (
  <AppDialog
    show={show}
    title="设备暂停中，请先恢复设备"
    noCancel={!onEnd}
    cancelText="结束订单"
    onCancel={onEnd}
    okText={isResuming ? '恢复中' : '恢复'}
    okTextColor={isResuming ? '#999' : '#FF8038'}
    okTextBold={!isResuming}
    onOk={isResuming ? undefined : onSubmit}
  >
    <p className={styles.advice} aria-live="polite">
      {isResuming
        ? '机器人正在回到工作位置，最多需要半分钟，请勿靠近'
        : '机器人已停在原处。请确认门窗已关闭、周围没有人，再恢复设备'}
    </p>
  </AppDialog>
)
