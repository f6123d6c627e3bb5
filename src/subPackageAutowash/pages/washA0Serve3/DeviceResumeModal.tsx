import { DialogFooter } from '@/components/dialog/DialogFooter'
import { DialogModel } from '@/components/dialog/DialogModel'
import styles from './resume.module.css'

interface DeviceResumeModalProps {
  isOpen: boolean
  /** The robot is being brought back. */
  isResuming: boolean
  onSubmit: () => void
  /** There once the robot didn't come back: the driver mustn't be caught here. */
  onEnd?: () => void
}

const TITLE = '设备暂停中，请先恢复设备'

/** Stays until the robot has left its stop. */
export function DeviceResumeModal({ isOpen, isResuming, onSubmit, onEnd }: DeviceResumeModalProps) {
  const resume = isResuming
    ? { text: '恢复中', color: '#999', onClick: () => {} }
    : { text: '恢复', color: '#FF8038', bold: true, onClick: onSubmit }
  return (
    <DialogModel ifShow={isOpen} label={TITLE}>
      <div className={styles.card}>
        <h2>{TITLE}</h2>
        <DialogFooter buttons={onEnd ? [{ text: '结束订单', onClick: onEnd }, resume] : [resume]} />
      </div>
    </DialogModel>
  )
}
