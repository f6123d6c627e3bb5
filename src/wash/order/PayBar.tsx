/*
 * Draws an order's button at the foot of the screen; without an action it is disabled and shows
 * the reason, otherwise a tap hands that action to `onPress`.
 */
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import type { PayButton } from './payButton'

interface PayBarProps<Action extends string> {
  button: PayButton<Action>
  onPress: (action: Action) => void
}

export const PayBar = <Action extends string>({ button, onPress }: PayBarProps<Action>) => {
  const { text, reason, action } = button
  return (
    <FootBar>
      <Button disabled={!action} note={reason} onClick={() => action && onPress(action)}>
        {text}
      </Button>
    </FootBar>
  )
}
