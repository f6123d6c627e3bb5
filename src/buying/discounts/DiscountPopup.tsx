/*
 * Gives the points and rights popups their common frame: a sheet from the bottom with a picture, a
 * title, a close button, the content and a button to confirm.
 */
import type { ReactNode } from 'react'
import { DialogModel } from '@/components/dialog/DialogModel'
import { Button } from '@/components/parts/Button'
import { CloseButton } from '@/components/parts/CloseButton'
import styles from './discountPopup.module.css'

interface DiscountPopupProps {
  title: string
  picture: string
  /**
   * The confirm button doesn't call this, so `onConfirm` has to close the sheet itself.
   */
  onClose: () => void
  /**
   * Left out when there is nothing to confirm; the button is then disabled and the sheet can only
   * be closed.
   */
  onConfirm?: () => void
  children: ReactNode
}

/** Only "确定" changes the order. */
export const DiscountPopup = ({ title, picture, onClose, onConfirm, children }: DiscountPopupProps) => (
  <DialogModel show position="bottom" toggleShow={onClose} onRequestClose={onClose} label={title}>
    <div className={styles.sheet}>
      <img className={styles.picture} src={picture} alt="" />
      <CloseButton className={styles.close} onClick={onClose} />
      <h2 className={styles.title}>{title}</h2>
      <div className={styles.body}>{children}</div>
      <Button disabled={!onConfirm} onClick={onConfirm}>
        确定
      </Button>
    </div>
  </DialogModel>
)
