import { FootBar } from '@/components/parts/FootBar'
import { OperationButton } from '@/machine/state/OperationButton'
import type { BayControls } from './useBayControls'

/** A bay that is ready has no button here: choosing a mode starts it. */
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
