import type { ReactNode } from 'react'
import styles from './footBar.module.css'

/** The bar at the foot of a page with its step forward; several buttons share the width. */
export const FootBar = ({ children }: { children: ReactNode }) => <footer className={styles.bar}>{children}</footer>
