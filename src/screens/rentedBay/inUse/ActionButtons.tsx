import { FootBar } from '@/components/parts/FootBar'
import { OperationButton } from '@/machine/state/OperationButton'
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
