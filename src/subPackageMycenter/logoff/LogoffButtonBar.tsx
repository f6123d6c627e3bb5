/*
 * Offers the two ways on from a logoff step: to confirm it, or to think again.
 */
import { navigateBack } from '@/platform/navigation'
import styles from './logoff.module.css'

interface LogoffButtonBarProps {
  confirm: () => void
  confirmText?: string
  /**
   * Without it, the second button goes back instead.
   */
  cancel?: () => void
  /**
   * Blocks both buttons, the way back included.
   */
  disabled?: boolean
}

export const LogoffButtonBar = ({
  confirm,
  confirmText = '申请注销',
  cancel = () => navigateBack(),
  disabled,
}: LogoffButtonBarProps) => (
  <div className={styles.bar}>
    <button type="button" disabled={disabled} onClick={confirm}>
      {confirmText}
    </button>
    <button type="button" disabled={disabled} className={styles.stay} onClick={cancel}>
      再想想
    </button>
  </div>
)
