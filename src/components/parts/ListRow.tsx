import { IconCheck, IconChevronRight } from '@tabler/icons-react'
import type { ReactNode } from 'react'
import styles from './listRow.module.css'

interface ListRowProps {
  icon?: ReactNode
  label: ReactNode
  value?: ReactNode
  /** Without it the row only tells. */
  onClick?: () => void
  /** For one of several to choose from: a tick stands where the arrow would. */
  chosen?: boolean
}

/** A line of a list: what it is, what it holds, and an arrow where it leads on. */
export function ListRow({ icon, label, value, onClick, chosen }: ListRowProps) {
  const content = (
    <>
      {icon}
      {label}
      <span className={styles.value}>{value}</span>
    </>
  )
  if (!onClick) return <div className={styles.row}>{content}</div>
  return (
    <button type="button" className={styles.row} aria-pressed={chosen} onClick={onClick}>
      {content}
      {chosen === undefined && <IconChevronRight className={styles.arrow} stroke={1.6} aria-hidden />}
      {chosen && <IconCheck stroke={2} aria-hidden />}
    </button>
  )
}
