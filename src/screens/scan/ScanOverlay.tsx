/*
 * Draws the scan frame and the hint over the camera picture and keeps no state of its own. `torch`
 * picks the filled or the plain bulb, and the button exists only while `onTorch` is given.
 */
import { IconBulb, IconBulbFilled } from '@tabler/icons-react'
import styles from './scanScreen.module.css'

interface ScanOverlayProps {
  torch: boolean
  onTorch?: () => void
}

export function ScanOverlay({ torch, onTorch }: ScanOverlayProps) {
  const Icon = torch ? IconBulbFilled : IconBulb
  return (
    <div className={styles.overlay}>
      <div className={styles.frame}>
        <div className={styles.line} />
      </div>
      <p className={styles.hint}>请扫描二维码</p>
      {onTorch && (
        <button type="button" className={styles.torch} aria-label="手电筒" aria-pressed={torch} onClick={onTorch}>
          <Icon stroke={1.8} aria-hidden />
        </button>
      )}
    </div>
  )
}
