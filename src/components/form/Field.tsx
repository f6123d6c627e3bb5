import type { InputHTMLAttributes, ReactNode, Ref } from 'react'
import styles from './form.module.css'

interface FieldProps extends Omit<InputHTMLAttributes<HTMLInputElement>, 'onChange'> {
  /** What a screen reader calls it. */
  label: string
  value: string
  onChange: (text: string) => void
  ref?: Ref<HTMLInputElement>
  /** What stands at its right end. */
  children?: ReactNode
}

/** A framed input of one line. */
export const Field = ({ label, onChange, children, ...input }: FieldProps) => (
  <div className={styles.field}>
    <input aria-label={label} {...input} onChange={event => onChange(event.target.value)} />
    {children}
  </div>
)
