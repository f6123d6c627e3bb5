/*
 * Draws one tappable line with a label, a value and an arrow that screen readers skip.
 */
import { IconChevronRight } from '@tabler/icons-react'
import type { ReactNode } from 'react'
import styles from './info.module.css'

interface RowProps {
  label: string
  /**
   * May be left out; label and arrow stay.
   */
  value?: ReactNode
  onClick: () => void
}

export const Row = ({ label, value, onClick }: RowProps) => (
  <button type="button" className={styles.row} onClick={onClick}>
    {label}
    <span className={styles.value}>{value}</span>
    <IconChevronRight stroke={1.6} aria-hidden />
  </button>
)
