/*
 * Shows the plate input at full size on the page and in small cells inside a dialog. Both submit
 * into the same state, so the line of text shows whichever plate was submitted last, with the name
 * that `checkAutoNo` gives for it.
 */
import { useState } from 'react'
import { AppDialog } from '@/components/dialog/AppDialog'
import { PlateNumberInput } from '@/components/plate/PlateNumberInput'
import { pxTransform } from '@/platform/device'
import { checkAutoNo } from '@/utils/plate'
import styles from './gallery.module.css'

/**
 * A function, so the sizes are worked out at each render and not once on import.
 */
const small = () => ({ width: pxTransform(27), height: pxTransform(36), background: '#fff' })

export const config = { background: '#fff' }

export default function Plates() {
  // Empty until a plate is submitted, and the text line then stays blank.
  const [plate, setPlate] = useState('')
  const [binding, setBinding] = useState(false)
  return (
    <div className={styles.stack}>
      <PlateNumberInput defaultNumber={plate} onSubmit={setPlate} />
      <p>{plate && `${plate} ${checkAutoNo(plate).name}`}</p>
      <button
        type="button"
        className={styles.button}
        style={{ background: '#f5f5f5' }}
        onClick={() => setBinding(true)}
      >
        绑定车牌
      </button>
      <AppDialog show={binding} title="畅洗权益车牌绑定" onOk={() => setBinding(false)}>
        <div style={{ margin: 16, padding: 12, background: '#f5f5f5' }}>
          <PlateNumberInput defaultNumber="浙A" cellStyle={small()} onSubmit={setPlate} />
        </div>
      </AppDialog>
    </div>
  )
}
