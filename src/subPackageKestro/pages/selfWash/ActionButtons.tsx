import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import styles from './actions.module.css'
import type { BayControls } from './useBayControls'

/** The one thing that the machine can be told now. A bay that stands ready is started by choosing a mode. */
export function ActionButtons({ controls }: { controls: BayControls }) {
  const { button, reset } = controls.view
  if (!button) return null
  return (
    <FootBar>
      <Button
        look={button.look === 'quiet' ? 'quiet' : 'main'}
        className={button.look === 'halt' ? styles.halt : ''}
        busy={controls.busy}
        onClick={() => controls.press(button)}
      >
        {button.command === '4' && reset === 'busy' ? '复位中' : button.label}
      </Button>
    </FootBar>
  )
}
