/*
 * Asks the driver for a number plate and hands it to `onOk`. The input passes its value into local
 * state, and confirming while that is empty shows a toast instead of calling `onOk`. Whether the
 * dialog is shown is up to the caller.
 */
import { useState } from 'react'
import { AppDialog } from '@/components/dialog/AppDialog'
import { PlateNumberInput } from '@/components/plate/PlateNumberInput'
import { drawnLength } from '@/platform/device'
import { showToast } from '@/platform/dialogs'
import styles from './bindPlate.module.css'

interface BindPlateDialogProps {
  show: boolean
  onCancel: () => void
  onOk: (plate: string) => void
}

export function BindPlateDialog({ show, onCancel, onOk }: BindPlateDialogProps) {
  // Lives as long as the component is mounted, so hiding the dialog through `show` alone keeps the
  // plate.
  const [plate, setPlate] = useState('')
  return (
    <AppDialog
      show={show}
      title="畅洗权益车牌绑定"
      cancelText="稍后绑定"
      okText="确认绑定"
      okTextColor="#FF8038"
      okTextBold
      onCancel={onCancel}
      onOk={() => (plate ? onOk(plate) : showToast('请输入正确车牌号'))}
    >
      <p className={styles.text}>检测到您的畅洗权益尚未绑定车牌，请尽快绑定，以便享受相关服务。</p>
      <div className={styles.panel}>
        <PlateNumberInput
          defaultNumber={plate}
          cellStyle={{ width: drawnLength(34), background: '#fff' }}
          onSubmit={setPlate}
        />
      </div>
    </AppDialog>
  )
}
