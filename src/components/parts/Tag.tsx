/*
 * A small label whose tone picks its style, plain by default.
 */
import type { ReactNode } from 'react'
import styles from './tag.module.css'

interface TagProps {
  tone?: 'good' | 'accent' | 'plain'
  children: ReactNode
}

export const Tag = ({ tone = 'plain', children }: TagProps) => (
  <span className={`${styles.tag} ${styles[tone]}`}>{children}</span>
)
