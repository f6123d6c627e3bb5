/*
 * Shows how the Bluetooth link stands, one look for each stage.
 */
import { IconBluetooth, IconBluetoothConnected, IconBluetoothOff } from '@tabler/icons-react'
import styles from './areaWash.module.css'
import type { LinkStage } from './connection'

interface LinkStatusProps {
  stage: LinkStage
  onConnect: () => void
}

export function LinkStatus({ stage, onConnect }: LinkStatusProps) {
  if (stage === 'connected')
    return (
      <span className={styles.linked}>
        <IconBluetoothConnected stroke={1.8} aria-hidden />
        已连接
      </span>
    )
  // The status role lets screen readers announce the search.
  if (stage === 'searching')
    return (
      <span className={styles.link} role="status">
        <span className="spinner" />
        搜索蓝牙设备...
      </span>
    )
  if (stage === 'none')
    return (
      <span className={styles.link}>
        <IconBluetoothOff stroke={1.8} aria-hidden />
        不支持蓝牙
      </span>
    )
  // Any stage not handled above counts as not connected. This is the sole branch with a button, so
  // onConnect can't be called from here during a search or while connected.
  return (
    <button type="button" className={styles.connect} onClick={onConnect}>
      <IconBluetooth stroke={1.8} aria-hidden />
      未连接
    </button>
  )
}
