import { IconCheck } from '@tabler/icons-react'
import type { CSSProperties } from 'react'
import styles from './controls.module.css'

interface Look {
  active?: boolean
  /** It can't be chosen. */
  disabled?: boolean
  /** Of the circle. */
  pStyle?: CSSProperties
  /** Of the tick. */
  cStyle?: CSSProperties
}

interface Action {
  /** What is ticked, for those who can't see it. */
  label: string
  onClick: () => void
}

/** The round tick of choices and agreements. Without an action it is a mark in a row that is itself what one taps. */
export function RadioBtn({
  active = false,
  disabled = false,
  pStyle,
  cStyle,
  ...action
}: Look & (Action | { onClick?: undefined })) {
  const look = {
    className: `${styles.radio} ${disabled ? styles.disabled : active ? styles.active : ''}`,
    style: pStyle,
  }
  const tick = <IconCheck stroke={2.4} style={cStyle} aria-hidden />
  if (!action.onClick) return <span {...look}>{tick}</span>
  return (
    <button {...look} type="button" aria-pressed={active} aria-label={action.label} onClick={() => action.onClick()}>
      {tick}
    </button>
  )
}
