import type { ReactNode } from 'react'
import styles from './statusBubble.module.css'

/** What the machine says, right above the button that waits for it. */
export const StatusBubble = ({ children }: { children?: ReactNode }) => (
  <p className={styles.bubble} role="status">
    {children && <span>{children}</span>}
  </p>
)
