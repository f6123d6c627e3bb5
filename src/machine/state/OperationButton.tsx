import type { ReactNode } from 'react'
import styles from './operation.module.css'

interface OperationButtonProps {
  look: 'go' | 'halt' | 'quiet' | 'green' | 'off'
  disabled?: boolean
  busy: boolean
  className?: string
  onClick: () => void
  children: ReactNode
}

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
