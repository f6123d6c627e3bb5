/*
 * A controlled text input that hands its parent the text instead of the event. `onChange` stands
 * after the spread props so that they can't replace it.
 */
import type { InputHTMLAttributes, ReactNode, Ref } from 'react'
import styles from './form.module.css'

interface FieldProps extends Omit<InputHTMLAttributes<HTMLInputElement>, 'onChange'> {
  label: string
  value: string
  onChange: (text: string) => void
  ref?: Ref<HTMLInputElement>
  children?: ReactNode
}

export const Field = ({ label, onChange, children, ...input }: FieldProps) => (
  <div className={styles.field}>
    <input aria-label={label} {...input} onChange={event => onChange(event.target.value)} />
    {children}
  </div>
)
