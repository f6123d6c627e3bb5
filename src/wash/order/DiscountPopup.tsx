import { IconX } from '@tabler/icons-react'
import type { ReactNode } from 'react'
import { DialogModel } from '@/components/dialog/DialogModel'
import styles from './discountPopup.module.css'

interface DiscountPopupProps {
  visible: boolean
  title: string
  /** Decoration beside the title. */
  picture: string
  onClose: () => void
  /** Absent when the choice can't be used. */
  onConfirm?: () => void
  children: ReactNode
}

/** The sheet in which the driver settles one kind of discount; only "确定" changes the order. */
export const DiscountPopup = ({ visible, title, picture, onClose, onConfirm, children }: DiscountPopupProps) => (
  <DialogModel ifShow={visible} position="bottom" toggleShow={onClose} onRequestClose={onClose} label={title}>
    <div className={styles.sheet}>
      <img className={styles.picture} src={picture} alt="" />
      <button type="button" className={styles.close} aria-label="关闭" onClick={onClose}>
        <IconX aria-hidden />
      </button>
      <h2 className={styles.title}>{title}</h2>
      <div className={styles.body}>{children}</div>
      <button type="button" className={styles.confirm} disabled={!onConfirm} onClick={onConfirm}>
        确定
      </button>
    </div>
  </DialogModel>
)
