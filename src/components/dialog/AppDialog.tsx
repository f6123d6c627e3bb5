import type { ReactNode } from 'react'
import { drawnLength } from '@/platform/device'
import { DialogFooter } from './DialogFooter'
import { DialogModel } from './DialogModel'
import styles from './dialog.module.css'

/** Of every dialog that has no reason for another. */
const DIALOG_WIDTH = 310

interface AppDialogProps {
  show: boolean
  title?: string
  /** Units of the drawing, or a share of the screen such as "80%". */
  width?: number | string
  noFooter?: boolean
  noCancel?: boolean
  okText?: string
  cancelText?: string
  okTextBold?: boolean
  okTextColor?: string
  cancelTextColor?: string
  onOk?: () => void
  onCancel?: () => void
  /** Back was pressed; without it the dialog stays. */
  onRequestClose?: () => void
  children?: ReactNode
}

/** The standard confirmation. Only the page takes it away. */
export function AppDialog({ show, title, width = DIALOG_WIDTH, onRequestClose, children, ...rest }: AppDialogProps) {
  const { okText = '确定', cancelText = '取消', okTextBold, okTextColor, cancelTextColor, onOk, onCancel } = rest
  const wide = String(width).includes('%') ? width : drawnLength(Number(width))
  const cancel = { text: cancelText, color: cancelTextColor, onClick: () => onCancel?.() }
  const ok = { text: okText, bold: okTextBold, color: okTextColor || undefined, onClick: () => onOk?.() }
  return (
    <DialogModel show={show} onRequestClose={onRequestClose} label={title}>
      <div className={styles.card} style={{ width: wide }}>
        {title && <h2 className={styles.title}>{title}</h2>}
        <div className={styles.content}>{children}</div>
        {!rest.noFooter && <DialogFooter buttons={rest.noCancel ? [ok] : [cancel, ok]} />}
      </div>
    </DialogModel>
  )
}
