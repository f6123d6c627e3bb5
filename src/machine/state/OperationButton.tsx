/*
 * Renders a button that is disabled and shows a spinner while its work is busy or its stop hook
 * asks for a rest.
 */
import type { ReactNode } from 'react'
import styles from './operation.module.css'
import { useRestAfterStop } from './useRestAfterStop'

interface OperationButtonProps {
  look: 'go' | 'halt' | 'quiet' | 'green' | 'off'
  disabled?: boolean
  busy: boolean
  className?: string
  onClick: () => void
  children: ReactNode
}

export function OperationButton({ look, disabled, busy, className = '', onClick, children }: OperationButtonProps) {
  const stops = look === 'halt'
  // The hook stands before the || so that it runs on every render; behind busy it would sometimes
  // be skipped, which breaks React's order of hooks.
  const waits = useRestAfterStop(stops) || busy
  return (
    <button
      type="button"
      className={`${styles.main} ${styles[look]} ${className}`}
      disabled={disabled || waits}
      aria-busy={waits}
      data-every-tap={stops || undefined}
      onClick={onClick}
    >
      {waits && <span className="spinner" />}
      {children}
    </button>
  )
}
