/*
 * Shows the card from which a wash mode is started, with a reset link and, when the view has
 * steps, the row for choosing the next one. The modes are tested for data before failure, so
 * buttons are drawn whenever there is a list, even if a failure is set too. A skeleton fills the
 * gap while there is neither.
 */
import { IconRotateClockwise } from '@tabler/icons-react'
import { sameId } from '@/api/records'
import { Button } from '@/components/parts/Button'
import { Card } from '@/components/parts/Card'
import { AppImage } from '@/components/pictures/AppImage'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { modeIcon } from '@/machine/state/arm'
import styles from './modes.module.css'
import { StepChoice } from './StepChoice'
import type { BayControls } from './useBayControls'

/**
 * Only 'ready' lets the link be pressed. 'off' keeps it visible but disabled, and 'busy' swaps the
 * icon for a spinner.
 */
const ResetLink = ({ state, onReset }: { state: 'ready' | 'off' | 'busy'; onReset: () => void }) => (
  <button type="button" className={styles.reset} disabled={state !== 'ready'} onClick={onReset}>
    {state === 'busy' ? <span className="spinner" /> : <IconRotateClockwise stroke={1.8} aria-hidden />}
    {state === 'busy' ? '复位中' : '复位'}
  </button>
)

export function WashModePanel({ controls }: { controls: BayControls }) {
  const { modes, view, starting } = controls
  return (
    <Card
      title="开始清洗"
      aside={view.reset && <ResetLink state={view.reset} onReset={() => controls.reset('4')} />}
      className={styles.panel}
      aria-label="清洗模式"
    >
      {modes.data?.length === 0 ? (
        <p className={styles.failure}>此洗车位暂无清洗模式，请联系客服</p>
      ) : modes.data ? (
        <div className={styles.modes}>
          {modes.data.map(mode => {
            // The other modes are marked disabled once the view has a control button.
            // `aria-disabled` doesn't block the tap, so `controls.start` checks again, and can
            // still explain in a toast that the arm is steered by hand.
            const isActive = sameId(mode.id, view.mode?.id)
            return (
              <button
                key={mode.id}
                type="button"
                aria-pressed={isActive}
                aria-disabled={!isActive && !!view.button}
                onClick={() => controls.start(mode)}
              >
                <AppImage src={modeIcon(mode, isActive)} mode="aspectFit" />
                {starting === mode.id && <span className={`spinner ${styles.starting}`} />}
                {mode.modeName}
              </button>
            )
          })}
        </div>
      ) : modes.failure ? (
        <p className={styles.failure}>
          清洗模式加载失败
          <Button look="quiet" onClick={modes.read}>
            重试
          </Button>
        </p>
      ) : (
        <Skeleton width={319} height={88} />
      )}
      {view.steps.length > 0 && (
        <StepChoice steps={view.steps} isChoosing={controls.isChoosing} onChoose={controls.choose} />
      )}
    </Card>
  )
}
