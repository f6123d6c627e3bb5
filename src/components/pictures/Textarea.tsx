/*
 * A styled textarea that hands its parent the text instead of the event.
 */
import type { TextareaHTMLAttributes } from 'react'
import styles from './pictures.module.css'

/**
 * The native onInput is omitted because its event signature would clash with the text callback
 * below. The other attributes pass through, except that onChange is set last and overrides one
 * from the caller.
 */
interface TextareaProps extends Omit<TextareaHTMLAttributes<HTMLTextAreaElement>, 'onInput'> {
  maxlength: number
  onInput: (text: string) => void
}

export const Textarea = ({ maxlength, onInput, className = '', ...rest }: TextareaProps) => (
  <textarea
    maxLength={maxlength}
    className={`${styles.textarea} ${className}`}
    {...rest}
    onChange={({ target }) => onInput(target.value)}
  />
)
