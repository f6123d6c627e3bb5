/*
 * Shows the robot's progress and its one main button. What to display is already decided in the
 * view; the panel fills each part that is still unknown with a placeholder of its own, so the
 * parts can arrive independently.
 */
import { AppImage } from '@/components/pictures/AppImage'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { OperationButton } from '@/machine/state/OperationButton'
import { StaffButton } from '@/machine/state/StaffButton'
import { StepProgress } from '../shared/StepProgress'
import type { Operation } from '../shared/steering'
import styles from './panel.module.css'
import type { RobotStep } from './robotSteps'
import type { WashView } from './washView'

interface SmartWashPanelProps {
  view: WashView
  stepList?: RobotStep[]
  btnLoading: boolean
  needsStaff: boolean
  /**
   * Receives the operation attached to the button at the moment of the press; the caller may still
   * ask before it carries it out.
   */
  onChangeDeviceStatus: (operation: Operation) => void
}

export function SmartWashPanel({ view, stepList, btnLoading, needsStaff, onChangeDeviceStatus }: SmartWashPanelProps) {
  // mood doubles as a class name in the panel's stylesheet, so a new mood needs a class there.
  // Only the busy mood shows the picture of the next step.
  const { headline, mood, button, active, next } = view
  // A button without an operation keeps its title but is disabled, which is different from no
  // button at all: that one is still loading.
  return (
    <section className={styles.panel} aria-label="全智能洗车">
      <h2>
        <span>全智能洗车</span>
        <strong className={styles[mood]} aria-live="polite">
          {headline ?? <Skeleton width={104} height={26} />}
        </strong>
      </h2>
      {stepList ? <StepProgress steps={stepList} active={active} /> : <Skeleton width={327} height={40} />}
      {button ? (
        <OperationButton
          look={button.look}
          disabled={!button.operation}
          busy={btnLoading}
          onClick={() => button.operation && onChangeDeviceStatus(button.operation)}
        >
          {button.title}
        </OperationButton>
      ) : (
        <Skeleton width={327} height={60} />
      )}
      {needsStaff && <StaffButton />}
      {next && (
        <div className={styles.next}>
          <p>
            下一环节：<b>{next.nextText}</b>
          </p>
          {mood === 'busy' && <AppImage src={next.imgGif} alt={next.nextText} mode="widthFix" />}
        </div>
      )}
    </section>
  )
}
