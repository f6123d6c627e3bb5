import type { ReactNode } from 'react'
import styles from './operation.module.css'

interface OperationButtonProps {
  look: 'go' | 'halt' | 'quiet' | 'green' | 'off'
  disabled?: boolean
  /** The machine is to follow a tap. */
  busy: boolean
  className?: string
  onClick: () => void
  children: ReactNode
}

/** The one thing that a driver can have a machine do now. */
export const OperationButton = ({ look, disabled, busy, className = '', onClick, children }: OperationButtonProps) => (
  <button
    type="button"
    className={`${styles.main} ${styles[look]} ${className}`}
    disabled={disabled || busy}
    aria-busy={busy}
    onClick={onClick}
  >
    {busy && <span className="spinner" />}
    {children}
  </button>
)
