/*
 * Shows a titled dialog with the page's content and a footer of one or two buttons, on the layer
 * that DialogModel provides. The page holds the open state and passes it in as `show`, while
 * presses and the back key come back through callbacks. Cancel stands before OK, and `noCancel`
 * leaves OK alone.
 */
import type { ReactNode } from 'react'
import { drawnLength } from '@/platform/device'
import { DialogFooter } from './DialogFooter'
import { DialogModel } from './DialogModel'
import styles from './dialog.module.css'

const DIALOG_WIDTH = 310

interface AppDialogProps {
  show: boolean
  title?: string
  /** A length in px of the design, or a share of the screen such as "80%". */
  width?: number | string
  noFooter?: boolean
  noCancel?: boolean
  okText?: string
  cancelText?: string
  okTextBold?: boolean
  okTextColor?: string
  okStops?: boolean
  cancelTextColor?: string
  onOk?: () => void
  onCancel?: () => void
  onRequestClose?: () => void
  children?: ReactNode
}

/** A button doesn't close the dialog by itself: the page sets `show` to false. */
export function AppDialog({ show, title, width = DIALOG_WIDTH, onRequestClose, children, ...rest }: AppDialogProps) {
  const { okText = '确定', cancelText = '取消', okTextBold, okTextColor, cancelTextColor, onOk, onCancel } = rest
  // A share such as "80%" goes into the style as it is, while 310 or "310" is converted from the
  // design's px by drawnLength. Text like "310px" would become NaN here.
  const wide = String(width).includes('%') ? width : drawnLength(Number(width))
  const cancel = { text: cancelText, color: cancelTextColor, onClick: () => onCancel?.() }
  const ok = { text: okText, bold: okTextBold, color: okTextColor, stops: rest.okStops, onClick: () => onOk?.() }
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
