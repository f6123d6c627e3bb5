import type { ButtonHTMLAttributes, ReactNode } from 'react'
import styles from './button.module.css'

interface ButtonProps extends ButtonHTMLAttributes<HTMLButtonElement> {
  /** `main` is the one step forward, `quiet` any other way, `danger` what can't be undone. */
  look?: 'main' | 'quiet' | 'danger'
  note?: ReactNode
  busy?: boolean
}

export const Button = ({ look = 'main', note, busy, disabled, className = '', children, ...rest }: ButtonProps) => (
  <button
    type="button"
    {...rest}
    className={`${styles.button} ${styles[look]} ${className}`}
    disabled={disabled || busy}
    aria-busy={busy}
  >
    <span className={styles.text}>
      {busy && <span className="spinner" />}
      {children}
    </span>
    {note && <small>{note}</small>}
  </button>
)
