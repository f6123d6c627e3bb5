import type { ReactNode } from 'react'
import { useBackAction } from '../../src/platform/page'
import styles from './sheet.module.css'

interface SheetProps {
  /** The app that the sheet stands in for. */
  app: string
  /** Says what doesn't happen here. */
  note: string
  onCancel: () => void
  children: ReactNode
}

/** The frame of every stand-in for another app on the phone; nobody takes it for a real one. */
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
