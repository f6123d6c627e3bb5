/*
 * Tells the driver that the start has failed and offers the next step while a countdown to
 * restartsUntil runs. The seconds left switch the text from restarting to a refund or a new scan,
 * and together with the machine's status they determine the button. The button only names its
 * action, and the panel looks up the function for it.
 */
import { PayBar } from '@/buying/discounts/PayBar'
import { GLOBAL_BUSINESS } from '@/constants/app'
import { callStation } from '@/models/contact'
import type { StationOfMachine } from '@/models/machineStation'
import { scan } from '@/platform/scan'
import { useCountdown } from '@/platform/timing'
import type { MachineStatus } from '../state/machineStatus'
import { StatusBubble } from '../state/StatusBubble'
import { failedStartButton } from './startAction'
import styles from './startFail.module.css'
import picture from './startFail.svg'

const permissionDesc = { title: '相机权限使用说明', content: '我们需要使用你的相机来进行扫码' }

/**
 * Only the seconds are padded: 125 becomes 2:05.
 */
const clock = (seconds: number) => `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`

interface StartFailPanelProps {
  restartsUntil: number
  isPaid?: boolean
  machine: MachineStatus
  showsMachine?: boolean
  station?: StationOfMachine
  onRestart: () => void
}

export function StartFailPanel({ restartsUntil, isPaid, machine, showsMachine, ...props }: StartFailPanelProps) {
  const { station, onRestart } = props
  const secondsLeft = useCountdown(restartsUntil)
  // The keys have to match the action names that failedStartButton gives, because onPress picks
  // the function by that name.
  const actions = { scan: () => scan({ permissionDesc }), call: () => callStation(station), restart: onRestart }
  const left = `启动失败后${GLOBAL_BUSINESS.ORDER_RRSTART_TIME}分钟内可以重新启动，您还有${clock(secondsLeft)}可以选择重新启动${isPaid ? '，否则将为您退款' : ''}`
  const restart = `您可以选择重新启动${isPaid ? '，或者等待退款' : ''}。`
  const over = isPaid ? '我们会于10~20分钟内为您退款' : '请重新扫码尝试。'
  // While time is left, the machine's status title takes the place of the countdown text in the
  // bubble. With a hint, the button goes without its own reason.
  const hint = showsMachine && machine.statusTitle
  const button = failedStartButton({ machine, secondsLeft })
  return (
    <div className={styles.panel}>
      <div className={`scrolls ${styles.body}`}>
        <img src={picture} alt="" />
        <h2>启动失败</h2>
        <p>您上一次启动失败，{secondsLeft > 0 ? restart : over}</p>
      </div>
      <StatusBubble>{secondsLeft > 0 && (hint || left)}</StatusBubble>
      <PayBar button={hint ? { ...button, reason: undefined } : button} onPress={action => actions[action]()} />
    </div>
  )
}
