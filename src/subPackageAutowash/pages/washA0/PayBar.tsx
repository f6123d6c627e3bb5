/*
 * Draws the button at the foot of an order page: without an action it is disabled, and a reason,
 * if given, follows its text.
 */
import type { PayAction, PayButton } from './orderView'
import styles from './payBar.module.css'

interface PayBarProps {
  button: PayButton
  onPress: (action: PayAction) => void
}

export const PayBar = ({ button: { text, reason, action }, onPress }: PayBarProps) => (
  <footer className={styles.bar}>
    <button type="button" disabled={!action} onClick={() => action && onPress(action)}>
      {text}
      {reason && <small>{reason}</small>}
    </button>
  </footer>
)
