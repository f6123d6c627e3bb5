import type { ReactNode } from 'react'
import styles from './tag.module.css'

interface TagProps {
  /** Good news, something to mind, or a plain fact. */
  tone?: 'good' | 'accent' | 'plain'
  children: ReactNode
}

/** A short fact beside a name. */
export const Tag = ({ tone = 'plain', children }: TagProps) => (
  <span className={`${styles.tag} ${styles[tone]}`}>{children}</span>
)
