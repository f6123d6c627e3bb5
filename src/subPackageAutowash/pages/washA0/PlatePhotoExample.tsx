/*
 * Explains with a sample picture how the camera should face the plate. It keeps no state: the
 * parent decides whether it is open.
 */
import { DialogModel } from '@/components/dialog/DialogModel'
import styles from './plateExample.module.css'
import picture from './plateExample.svg'

interface PlatePhotoExampleProps {
  isOpen: boolean
  onClose: () => void
  /**
   * Doesn't close the dialog by itself; OrderSheets wraps it so that onClose runs first.
   */
  onSubmit: () => void
}

/** Shows how to photograph a plate before the camera opens. */
export const PlatePhotoExample = ({ isOpen, onClose, onSubmit }: PlatePhotoExampleProps) => (
  <DialogModel ifShow={isOpen} toggleShow={onClose} onRequestClose={onClose} label="拍照示例">
    <div className={styles.card}>
      <h2>拍照示例</h2>
      <div className={styles.photo}>
        <img src={picture} alt="正对车牌的照片" />
        <span>浙A·12345</span>
      </div>
      <p>请将相机正对车牌，无遮挡</p>
      <button type="button" onClick={onSubmit}>
        我已知晓
      </button>
    </div>
  </DialogModel>
)
