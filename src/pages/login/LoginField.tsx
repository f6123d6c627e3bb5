/*
 * Wraps an input so that callers receive plain text instead of an event. The caller's attributes
 * are spread after the numeric input mode and the label, so they can replace those two, but not
 * the change handler, which comes last.
 */
import type { InputHTMLAttributes, ReactNode, Ref } from 'react'
import styles from './loginField.module.css'

interface LoginFieldProps extends Omit<InputHTMLAttributes<HTMLInputElement>, 'onChange'> {
  label: string
  value: string
  onChange: (text: string) => void
  ref?: Ref<HTMLInputElement>
  /** What stands at its right end. */
  children?: ReactNode
}

/** An input for digits. */
export const LoginField = ({ label, onChange, children, ...input }: LoginFieldProps) => (
  <div className={styles.field}>
    <input inputMode="numeric" aria-label={label} {...input} onChange={event => onChange(event.target.value)} />
    {children}
  </div>
)
