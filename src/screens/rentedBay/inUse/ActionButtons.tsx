/*
 * Draws the foot bar of a bay in use from the view held by the controls, with a staff button
 * beside the operation button when needed. A press hands the whole button back to controls.press.
 */
import { FootBar } from '@/components/parts/FootBar'
import { settings } from '@/constants/settings'
import { OperationButton } from '@/machine/state/OperationButton'
import { StaffButton } from '@/machine/state/StaffButton'
import styles from './inUse.module.css'
import type { BayControls } from './useBayControls'

/** A bay that is ready has no button here: choosing a mode starts it. */
export function ActionButtons({ controls, needsStaff }: { controls: BayControls; needsStaff: boolean }) {
  const { button, reset } = controls.view
  // Without an operation button the whole bar goes, including the staff button.
  if (!button) return null
  // Only command '4' changes its text during a reset; other buttons keep their own label.
  return (
    <FootBar>
      {needsStaff && <StaffButton phone={settings.bayPhone} />}
      <OperationButton
        className={styles.wide}
        look={button.look}
        busy={controls.busy}
        onClick={() => controls.press(button)}
      >
        {button.command === '4' && reset === 'busy' ? '复位中' : button.label}
      </OperationButton>
    </FootBar>
  )
}
