/*
 * Lists the wash modes of the bay as buttons and, under them, the steps of the running mode. The
 * view says which mode runs and whether one may be started, and a tap hands the mode's id to
 * arm.start. Progress and the line about the next step show only when the view has them.
 */
import type { Id } from '@/api/records'
import { AppImage } from '@/components/pictures/AppImage'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { modeIcon } from '@/machine/state/arm'
import { StepProgress } from '../shared/StepProgress'
import styles from './guided.module.css'
import type { GuidedWash } from './useGuidedWash'

export function ModePanel({ wash }: { wash: GuidedWash }) {
  const { steps, next } = wash.view
  return (
    <section className={styles.panel} aria-label="开始清洗">
      <h2>开始清洗</h2>
      <ModeGrid wash={wash} />
      {steps.length > 0 && <StepProgress {...wash.view} />}
      {next && (
        <p className={styles.next}>
          等当前步骤完成后，即将进行<b>{next}</b>
        </p>
      )}
    </section>
  )
}

/**
 * Keys for four skeletons, which stand in for the modes while they load.
 */
const PLACES: Id[] = [1, 2, 3, 4]

function ModeGrid({ wash: { modes, view, arm, isByHand } }: { wash: GuidedWash }) {
  // The order of these checks matters: a failed load offers a retry, an empty list says so, and
  // missing data falls through to the skeletons behind the ?? below.
  if (modes.failed)
    return (
      <button type="button" className={styles.retry} onClick={modes.reload}>
        洗车模式加载失败，点击重试
      </button>
    )
  if (modes.data?.length === 0) return <p className={styles.none}>暂无可用的洗车模式</p>
  return (
    <div className={styles.modes}>
      {modes.data?.map(mode => {
        // Comes from the running step and not from the tap, so a mode lights up once the arm
        // reports one of its steps.
        const isCurrent = mode.id === view.mode?.id
        const isStarting = mode.id === arm.starting
        return (
          <button
            key={mode.id}
            type="button"
            aria-pressed={isCurrent}
            aria-busy={isStarting}
            disabled={!view.canStart || arm.isBusy}
            onClick={() => arm.start(mode.id)}
          >
            {isStarting ? (
              <span className="spinner" />
            ) : (
              <AppImage src={modeIcon(mode, isCurrent && !isByHand)} alt="" />
            )}
            <span>{mode.modeName}</span>
          </button>
        )
      }) ?? PLACES.map(place => <Skeleton key={place} width={70} height={76} />)}
    </div>
  )
}
