import styles from './payBar.module.css'
import type { PayButton } from './payButton'

interface PayBarProps<Action extends string> {
  button: PayButton<Action>
  onPress: (action: Action) => void
}

export const PayBar = <Action extends string>({ button, onPress }: PayBarProps<Action>) => {
  const { text, reason, action } = button
  return (
    <footer className={styles.bar}>
      <button type="button" disabled={!action} onClick={() => action && onPress(action)}>
        {text}
        {reason && <small>{reason}</small>}
      </button>
    </footer>
  )
}
