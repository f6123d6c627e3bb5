/*
 * Draws the foot bar of the guided wash from the view's button and reset, and passes each press to
 * arm.operate. What the arm may do next is decided in the view; needsStaff and isBusy only swap or
 * lock the buttons.
 */
import { FootBar } from '@/components/parts/FootBar'
import { OperationButton } from '@/machine/state/OperationButton'
import { StaffButton } from '@/machine/state/StaffButton'
import { Operation } from '../shared/steering'
import styles from './guided.module.css'
import type { GuidedWash } from './useGuidedWash'

export function ArmControls({ wash: { view, arm } }: { wash: GuidedWash }) {
  const { button, reset } = view
  // The view has no button while the arm is ready or unusable, so the bar is left out then.
  if (!button) return null
  return (
    <FootBar>
      {arm.needsStaff && <StaffButton />}
      {reset && !arm.needsStaff && (
        <OperationButton
          look="quiet"
          disabled={reset === 'off' || arm.isBusy}
          busy={false}
          onClick={() => arm.operate(Operation.resume)}
        >
          复位
        </OperationButton>
      )}
      <OperationButton
        className={styles.wide}
        look={button.look}
        busy={arm.isBusy}
        onClick={() => arm.operate(button.operation)}
      >
        {button.text}
      </OperationButton>
    </FootBar>
  )
}
