import styles from './form.module.css'

interface SubmitButtonProps {
  text: string
  disabled?: boolean
  colour?: string
}

/** The one button that a form leads to. */
export const SubmitButton = ({ text, disabled, colour }: SubmitButtonProps) => (
  <button type="submit" className={styles.submit} disabled={disabled} style={{ background: colour }}>
    {text}
  </button>
)
