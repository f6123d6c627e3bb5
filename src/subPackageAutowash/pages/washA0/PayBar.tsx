import type { payButton } from './orderView'
import styles from './payBar.module.css'

interface PayBarProps {
  button: ReturnType<typeof payButton>
  onClick: () => void
}

export const PayBar = ({ button: { text, reason, action }, onClick }: PayBarProps) => (
  <footer className={styles.bar}>
    <button type="button" disabled={!action} onClick={onClick}>
      {text}
      {reason && <small>{reason}</small>}
    </button>
  </footer>
)
