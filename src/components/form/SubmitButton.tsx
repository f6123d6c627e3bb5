import styles from './form.module.css'

interface SubmitButtonProps {
  text: string
  disabled?: boolean
}

/** The one button that a form leads to. */
export const SubmitButton = ({ text, disabled }: SubmitButtonProps) => (
  <button type="submit" className={styles.submit} disabled={disabled}>
    {text}
  </button>
)
