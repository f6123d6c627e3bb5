/*
 * Wraps its children in a styled footer.
 */
import type { ReactNode } from 'react'
import styles from './footBar.module.css'

export const FootBar = ({ children }: { children: ReactNode }) => <footer className={styles.bar}>{children}</footer>
