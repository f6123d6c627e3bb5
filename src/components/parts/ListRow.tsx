import { IconCheck, IconChevronRight } from '@tabler/icons-react'
import type { ReactNode } from 'react'
import styles from './listRow.module.css'

interface ListRowProps {
  icon?: ReactNode
  label: ReactNode
  value?: ReactNode
  onClick?: () => void
  /** For a row that is one of several choices: it shows a tick in place of the arrow. */
  chosen?: boolean
}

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
