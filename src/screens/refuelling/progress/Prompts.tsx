/*
 * Decides which dialog the driver sees, at most one at a time: the question about the emergency
 * stop goes first, then a notice from the device, then the request to pay. The notice comes from
 * the alerts, and its confirm entry picks which action the button runs. The stop question follows
 * the state held in the device controls.
 */
import { AppDialog } from '@/components/dialog/AppDialog'
import { ModalCard } from '@/components/dialog/ModalCard'
import { notices } from './alerts'
import styles from './prompts.module.css'
import type { Alerts } from './useAlerts'
import type { DeviceControls } from './useDeviceControl'

interface PromptsProps {
  alerts: Alerts
  control: DeviceControls
  /** True only while the robot works for this driver. */
  isRunning: boolean
  finish: () => void
  /** In yuan. */
  toPay?: string
  pay: () => void
  payLater: () => void
}

function DeviceNotice({ alerts, control, finish }: Pick<PromptsProps, 'alerts' | 'control' | 'finish'>) {
  const { notice } = alerts.alert
  if (!notice) return null
  // confirm names an action here and isn't meant for ModalCard, so it is split off before the rest
  // is spread as props.
  const {
    confirm,
    ...card
  }: { confirm?: 'goOn' | 'acknowledge' | 'finish'; info?: string; title: string; btnText?: string } =
    notices[notice.kind]
  const actions = {
    goOn: control.goOn,
    acknowledge: alerts.acknowledge,
    finish() {
      alerts.close()
      finish()
    },
  }
  // The code as key gives a new notice a fresh card. Text sent with the notice goes before the
  // fixed text. A kind without confirm, such as personIntrusion, gets no handlers and can't be
  // closed by the driver.
  return (
    <ModalCard
      key={notice.code}
      show
      {...card}
      info={notice.info || card.info}
      btnText={control.isGoingOn ? '正在继续...' : card.btnText}
      noClose={!confirm}
      confirmFn={confirm && actions[confirm]}
      hideFn={confirm && alerts.close}
    />
  )
}

export const Prompts = ({ toPay, pay, payLater, isRunning, ...device }: PromptsProps) => {
  const { stop } = device.control
  // The question also disappears when the robot stops working for this driver, even if it was
  // never answered.
  const asksToStop = isRunning && stop.isOpen
  return (
    <>
      <ModalCard
        show={!!toPay && !asksToStop && !device.alerts.alert.notice}
        title="加油已完成"
        info={`本次加油 ${toPay} 元`}
        btnText="去支付"
        confirmFn={pay}
        hideFn={payLater}
      />
      {/* nothing may lie between the driver and the emergency stop */}
      {!asksToStop && <DeviceNotice {...device} />}
      <AppDialog
        show={asksToStop}
        title="紧急停止"
        okText={stop.isSending ? '正在停止...' : '结束加油'}
        okStops
        onOk={stop.confirm}
        onCancel={stop.cancel}
        onRequestClose={stop.cancel}
      >
        <p className={styles.question}>
          {stop.problem && <b role="alert">未能停止：{stop.problem}</b>}
          机械臂将终止加油，安全停机
        </p>
      </AppDialog>
    </>
  )
}
