import type { CSSProperties, ReactNode } from 'react'
import { DialogModel } from '../dialog/DialogModel'
import { CloseButton } from '../parts/CloseButton'
import styles from './controls.module.css'

interface PopupContainerProps {
  show: boolean
  title?: string
  /**
   * Called with false by the close button, the mask and the back key; the page takes the panel away. Without it the
   * driver can't leave the panel that way.
   */
  handleClose?: (show: false) => void
  /** Only its buttons take it away. */
  isFirm?: boolean
  style?: CSSProperties
  /** Stays below the scrolling body. */
  foot?: ReactNode
  children?: ReactNode
}

/** A panel from the bottom edge whose body scrolls. */
export function PopupContainer({
  show,
  title = 'Vandrel智能',
  handleClose,
  isFirm,
  style,
  foot,
  children,
}: PopupContainerProps) {
  const close = () => handleClose?.(false)
  const slip = isFirm ? undefined : close
  return (
    <DialogModel
      show={show}
      position="bottom"
      maskColor="rgb(0 0 0 / 30%)"
      toggleShow={slip}
      onRequestClose={slip}
      label={title}
    >
      <div className={styles.panel} style={style}>
        <div className={styles.panelHeader}>
          {handleClose && <CloseButton onClick={close} />}
          <h2>{title}</h2>
        </div>
        <div className={styles.panelBody}>{children}</div>
        {foot}
      </div>
    </DialogModel>
  )
}
