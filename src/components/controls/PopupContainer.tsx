import { IconX } from '@tabler/icons-react'
import type { CSSProperties, ReactNode } from 'react'
import { DialogModel } from '../dialog/DialogModel'
import styles from './controls.module.css'

interface PopupContainerProps {
  show: boolean
  title?: string
  /** Called with false by the close button, the mask and the back key; the page takes the panel away. */
  handleClose?: (show: false) => void
  style?: CSSProperties
  children?: ReactNode
}

/** A panel from the bottom edge whose body scrolls. */
export function PopupContainer({ show, title = 'Vandrel智能', handleClose, style, children }: PopupContainerProps) {
  const close = () => handleClose?.(false)
  return (
    <DialogModel
      ifShow={show}
      position="bottom"
      maskColor="rgb(0 0 0 / 30%)"
      toggleShow={close}
      onRequestClose={close}
      label={title}
    >
      <div className={styles.panel} style={style}>
        <div className={styles.panelHeader}>
          <button type="button" aria-label="关闭" onClick={close}>
            <IconX aria-hidden />
          </button>
          <h2>{title}</h2>
        </div>
        <div className={styles.panelBody}>{children}</div>
      </div>
    </DialogModel>
  )
}
