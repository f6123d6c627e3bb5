/*
 * Wraps its children in a status paragraph, which stays in the page even without any.
 */
import type { ReactNode } from 'react'
import styles from './statusBubble.module.css'

export const StatusBubble = ({ children }: { children?: ReactNode }) => (
  <p className={styles.bubble} role="status">
    {children && <span>{children}</span>}
  </p>
)
