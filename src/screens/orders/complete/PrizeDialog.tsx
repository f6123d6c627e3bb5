/*
 * Shows the prize that a driver has drawn for an evaluation.
 */
import { IconTicket } from '@tabler/icons-react'
import type { EvaluationLotteryResult } from '@/api/evaluation'
import { DialogModel } from '@/components/dialog/DialogModel'
import { CloseButton } from '@/components/parts/CloseButton'
import styles from './prize.module.css'

const ABOVE_ALL = 10_000

interface PrizeDialogProps {
  prize?: EvaluationLotteryResult
  onClose: () => void
}

/**
 * The dialog is open exactly while there is a prize. Both buttons only call `onClose`, so the
 * owner has to clear the prize to shut it; the optional reads cover the renders without one.
 */
export const PrizeDialog = ({ prize, onClose }: PrizeDialogProps) => (
  <DialogModel show={!!prize} zIndex={ABOVE_ALL} label="评价有礼">
    <div className={styles.prize} data-level={prize?.level}>
      <CloseButton className={styles.close} onClick={onClose} />
      <div className={styles.ticket}>
        <p>评价有礼 {prize?.levelDesc}</p>
        <IconTicket stroke={1.4} aria-hidden />
        <b>{prize?.ticketPackageName}</b>
        <small>已放入您的券包</small>
      </div>
      <button type="button" className={styles.take} onClick={onClose}>
        开心收下
      </button>
    </div>
  </DialogModel>
)
