/*
 * Draws the emergency stop button with its confirmation dialog, and sends the stop request. A tap
 * leads from ready to asking, a confirmation to stopping, and the outcome or the end of the
 * waiting time back to ready. Success is passed to `onStopped`, while a failure shows a toast and
 * leaves the button usable for another attempt.
 */
import { IconAlertTriangleFilled } from '@tabler/icons-react'
import { useRef, useState } from 'react'
import { dataOf, failureText, wasRefused } from '@/api/answer'
import { getWashorderWashCarStopAPI } from '@/api/machines'
import type { WashOrderDetail } from '@/api/washOrders'
import { AppDialog } from '@/components/dialog/AppDialog'
import { showToast } from '@/platform/dialogs'
import { inTime, TIME_TO_HALT } from '@/utils/inTime'
import styles from './running.module.css'
import { WashLoadingModal } from './WashLoadingModal'

interface EmergencyStopProps {
  order: Pick<WashOrderDetail, 'factoryNo' | 'orderNo'>
  /**
   * Without it, no waiting dialog covers the page while the machine stops; the button is disabled
   * all the same.
   */
  waiting?: { text: string; seconds?: number }
  /** Shown instead of the service's own message if the machine doesn't stop. */
  refusal?: string
  onStopped: () => void
  onStep?: (step: 'click' | 'cancel' | 'confirm') => void
  className?: string
}

export function EmergencyStop({ order, waiting, refusal, onStopped, onStep, className }: EmergencyStopProps) {
  const [state, setState] = useState<'ready' | 'asking' | 'stopping'>('ready')
  const taps = useRef(0)

  const turn = (next: typeof state, step: 'click' | 'cancel' | 'confirm') => {
    setState(next)
    onStep?.(step)
  }

  async function stop() {
    // Numbers this attempt, so that a late answer can tell whether a newer one has been started
    // since.
    const own = ++taps.current
    turn('stopping', 'confirm')
    const { factoryNo, orderNo } = order
    // Kept apart from the limited wait below, because the request goes on after that wait has
    // ended and its answer is still used.
    const halted = dataOf(getWashorderWashCarStopAPI({ factoryNo, orderNo }))
    // Both outcomes become a plain value: undefined for a stop in time, else the text for the
    // toast. `refusal` replaces that text only if the service refused, not for other failures such
    // as a timeout.
    const problem = await inTime(halted, TIME_TO_HALT).then(
      () => undefined,
      reason => (wasRefused(reason) && refusal) || failureText(reason),
    )
    setState('ready')
    if (!problem) return onStopped()
    showToast(problem)
    // a machine may need longer to say that it has stopped; after another tap, the answer to that one counts
    halted.then(
      () => own === taps.current && onStopped(),
      () => undefined,
    )
  }

  return (
    <>
      <button
        type="button"
        className={className}
        disabled={state === 'stopping'}
        data-every-tap
        onClick={() => turn('asking', 'click')}
      >
        紧急停止
      </button>
      <AppDialog
        show={state === 'asking'}
        title="紧急停止"
        okText="结束洗车"
        okStops
        onOk={stop}
        onCancel={() => turn('ready', 'cancel')}
      >
        <div className={styles.warning}>
          <IconAlertTriangleFilled aria-hidden />
          <p>停止洗车机，强行结束当前洗车服务，如需再次服务需要重新扫码支付，请谨慎操作。</p>
        </div>
      </AppDialog>
      {state === 'stopping' && waiting && (
        <WashLoadingModal washLoadingText={waiting.text} startUpCountDown={waiting.seconds} />
      )}
    </>
  )
}
