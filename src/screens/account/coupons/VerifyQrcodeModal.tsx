/*
 * Shows a coupon's code for the merchant, with the id in plain text beneath it. The dialog is open
 * while an id is given, so the owner closes it by clearing the id.
 */
import type { Id } from '@/api/records'
import { AppDialog } from '@/components/dialog/AppDialog'
import { CloseButton } from '@/components/parts/CloseButton'
import { QrCode } from '@/components/pictures/QrCode'
import styles from './coupons.module.css'

interface VerifyQrcodeModalProps {
  couponId?: Id
  onClose: () => void
}

export const VerifyQrcodeModal = ({ couponId, onClose }: VerifyQrcodeModalProps) => (
  <AppDialog show={!!couponId} title="请出示给商家核销" width="100%" noFooter>
    <CloseButton className={styles.close} onClick={onClose} />
    <div className={styles.code}>
      <QrCode text={JSON.stringify({ couponId })} label="核销码" />
      {couponId}
    </div>
  </AppDialog>
)
