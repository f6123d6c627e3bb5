import { IconCheck } from '@tabler/icons-react'
import type { CSSProperties } from 'react'
import styles from './controls.module.css'

interface RadioBtnProps {
  /** What is ticked, for those who can't see it. */
  label: string
  active?: boolean
  /** Of the circle. */
  pStyle?: CSSProperties
  /** Of the tick. */
  cStyle?: CSSProperties
  onClick?: () => void
}

/** The round tick of choices and agreements. */
export const RadioBtn = ({ label, active = false, pStyle, cStyle, onClick }: RadioBtnProps) => (
  <button
    type="button"
    aria-pressed={active}
    aria-label={label}
    className={`${styles.radio} ${active ? styles.active : ''}`}
    style={pStyle}
    onClick={() => onClick?.()}
  >
    <IconCheck stroke={2.4} style={cStyle} aria-hidden />
  </button>
)
