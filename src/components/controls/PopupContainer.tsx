import type { CSSProperties, ReactNode } from 'react'
import { DialogModel } from '../dialog/DialogModel'
import { CloseButton } from '../parts/CloseButton'
import styles from './controls.module.css'

interface PopupContainerProps {
  show: boolean
  title?: string
  /** Called by the close button, the mask and the back key. Without this function they don't close the panel. */
  handleClose?: (show: false) => void
  /** The mask and the back key don't close the panel. */
  isFirm?: boolean
  style?: CSSProperties
  foot?: ReactNode
  children?: ReactNode
}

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
