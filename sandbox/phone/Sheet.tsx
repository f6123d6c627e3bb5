import type { ReactNode } from 'react'
import { useBackAction } from '../../src/platform/page'
import styles from './sheet.module.css'

interface SheetProps {
  app: string
  note: string
  onCancel: () => void
  children: ReactNode
}

/** Stands in for another app on the phone, and says so: nobody should take it for the real one. */
export function Sheet({ app, note, onCancel, children }: SheetProps) {
  useBackAction(true, onCancel)
  return (
    <div className={styles.layer} role="dialog" aria-modal aria-label={app}>
      <div className={styles.sheet}>
        <div className={styles.head}>
          <span className={styles.badge}>沙盒</span>
          <strong>{app}</strong>
          <span className={styles.note}>{note}</span>
        </div>
        {children}
      </div>
    </div>
  )
}
