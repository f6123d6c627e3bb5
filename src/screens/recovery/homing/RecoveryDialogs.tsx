/*
 * Two dialogs for a machine that was sent to its place: one for a failed attempt and one for the
 * time it moves. Both take their visibility and handlers from the parent and share the stop
 * button. They only report a tap on it, so the parent has to send the stop command and change what
 * is shown.
 */
import { Analytics } from '@/api/analytics'
import { AppDialog } from '@/components/dialog/AppDialog'
import { DialogModel } from '@/components/dialog/DialogModel'
import { Button } from '@/components/parts/Button'
import { callHotLine } from '@/models/contact'
import { GantryScene } from '../shared/GantryScene'
import { HotLine } from '../shared/HotLine'
import styles from './dialogs.module.css'

interface FailDialogProps {
  show: boolean
  hotLine: string
  onCancel: () => void
  /**
   * Its presence means that the machine may still be moving. It switches the picture, the warning
   * and the stop button together, so pass it only in that case.
   */
  onStop?: () => void
}

const StopButton = ({ onStop }: { onStop: () => void }) => (
  <Button look="danger" data-every-tap onClick={onStop}>
    紧急情况，停止复位
  </Button>
)

export function FailDialog({ show, hotLine, onCancel, onStop }: FailDialogProps) {
  // The OK button calls the hot line and leaves `onCancel` alone, so the parent's stage stays as
  // it is, and with it a stop button that may still be needed.
  function call() {
    Analytics.onEventObject('reset_guide_page_fail_modal_re')
    callHotLine(hotLine)
  }
  return (
    <AppDialog show={show} title="复位失败" okText="联系客服" okTextBold onCancel={onCancel} onOk={call}>
      <div className={styles.safety}>
        <div className={styles.picture}>
          <GantryScene gantry={onStop ? 'moving' : 'stopped'} />
        </div>
        <p>
          {onStop
            ? '洗车机可能仍在移动，请勿进入洗车区域，如有问题请联系客服。'
            : '请退出车辆后继续复位，人员也不要进入洗车区域，如有问题请联系客服。'}
        </p>
        {onStop && <StopButton onStop={onStop} />}
      </div>
    </AppDialog>
  )
}

interface MovingDialogProps {
  show: boolean
  hotLine: string
  onStop: () => void
}

/**
 * There is no cancel handler here: the dialog goes when the parent sees another stage, not because
 * the driver waves it away while the machine moves.
 */
export const MovingDialog = ({ show, hotLine, onStop }: MovingDialogProps) => (
  <DialogModel show={show} label="洗车机复位中">
    <div className={styles.moving} role="status">
      <div className={styles.picture}>
        <GantryScene gantry="moving" />
      </div>
      <p className={styles.state}>
        <span className="spinner" />
        洗车机复位中
      </p>
      <StopButton onStop={onStop} />
      <HotLine number={hotLine} label="如无法停止，请联系客服：" />
    </div>
  </DialogModel>
)
