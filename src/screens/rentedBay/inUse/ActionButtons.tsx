import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { settings } from '@/constants/settings'
import { OperationButton } from '@/machine/state/OperationButton'
import { StatusBubble } from '@/machine/state/StatusBubble'
import { callHotLine } from '@/models/contact'
import { OUT_OF_REACH } from '../shared/bayCodes'
import type { BayControls } from './useBayControls'

/** The one thing that the machine can be told now. A bay that stands ready is started by choosing a mode. */
export function ActionButtons({ controls }: { controls: BayControls }) {
  const { button, reset } = controls.view
  if (!button) return null
  return (
    <FootBar>
      <OperationButton look={button.look} busy={controls.busy} onClick={() => controls.press(button)}>
        {button.command === '4' && reset === 'busy' ? '复位中' : button.label}
      </OperationButton>
    </FootBar>
  )
}

/** Stands in for the buttons while nothing reaches the machine. */
export const OutOfReach = () => (
  <>
    <StatusBubble>{OUT_OF_REACH}</StatusBubble>
    <FootBar>
      <Button onClick={() => callHotLine(settings.bayPhone)}>联系客服</Button>
    </FootBar>
  </>
)
