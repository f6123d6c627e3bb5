import type { ButtonHTMLAttributes, ReactNode } from 'react'
import styles from './button.module.css'

interface ButtonProps extends ButtonHTMLAttributes<HTMLButtonElement> {
  /** The one step forward, another way, or what can't be taken back. */
  look?: 'main' | 'quiet' | 'danger'
  /** A second line, such as what keeps it from acting. */
  note?: ReactNode
  /** It has been tapped, and its effect is on the way. */
  busy?: boolean
}

/** Every button that stands for itself. A screen has one main button at a time. */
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
