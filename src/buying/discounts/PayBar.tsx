/*
 * Draws the pay button in the foot bar from a description made elsewhere and reports its action
 * when pressed.
 */
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import styles from './payBar.module.css'
import type { PayButton } from './payButton'

interface PayBarProps<Action extends string> {
  button: PayButton<Action>
  onPress: (action: Action) => void
}

/**
 * A button without an action is disabled, with `reason` as its note. The type parameter ties
 * `onPress` to the actions that this button can carry.
 */
export const PayBar = <Action extends string>({ button, onPress }: PayBarProps<Action>) => {
  const { text, before, reason, action } = button
  return (
    <FootBar>
      <Button disabled={!action} note={reason} onClick={() => action && onPress(action)}>
        {text}
        {before && <del className={styles.before}>¥{before}</del>}
      </Button>
    </FootBar>
  )
}
