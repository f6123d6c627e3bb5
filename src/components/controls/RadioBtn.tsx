/*
 * Draws a round tick, as a button when it gets an action and as a plain span otherwise. The caller
 * holds the state and passes it in as `active`.
 */
import { IconCheck } from '@tabler/icons-react'
import type { CSSProperties } from 'react'
import styles from './controls.module.css'

interface Look {
  active?: boolean
  disabled?: boolean
  pStyle?: CSSProperties
  cStyle?: CSSProperties
}

/**
 * The button shows only an icon, so the type demands a label for screen readers along with the
 * handler.
 */
interface Action {
  label: string
  onClick: () => void
}

/** Without an action this is only a mark: the row around it takes the tap. */
export function RadioBtn({
  active = false,
  disabled = false,
  pStyle,
  cStyle,
  ...action
}: Look & (Action | { onClick?: undefined })) {
  // The disabled look wins over the active one.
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
