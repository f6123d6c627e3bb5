import { useEffect, useState } from 'react'
import { type Answer, dataOf, failureText } from '@/api/answer'
import { getClientDeviceStartSiteApi, getDeviceInfoClientApi, updateClientDeviceStatusApi } from '@/api/bay'
import { getUserOrderServingApi } from '@/api/bayOrders'
import { sameId } from '@/api/records'
import { ArmWork } from '@/constants/machine'
import { settings } from '@/constants/settings'
import { useLoad } from '@/loading/useLoad'
import { isAtRest } from '@/machine/state/useArm'
import { callHotLine } from '@/models/contact'
import { showModal, showToast } from '@/platform/dialogs'
import { reLaunch } from '@/platform/navigation'
import { useBackAction } from '@/platform/page'
import { findOwnOrder } from '@/running/rentedBay'
import { inShortTime, inTime, TIME_TO_HALT } from '@/utils/inTime'
import { isRentalServing } from '../shared/bayCodes'
import { useBayPosition } from '../shared/bayPosition'
import { useBayRental } from '../shared/useBayRental'
import { timeStage } from '../shared/useBayTime'
import { type AreaAction, useAreaTask } from './useAreaTask'
import { useBleConnect } from './useBleConnect'

const done: Answer = { code: 200, data: null }
const PAUSE = '2'

const explainPauseFailure = (failure: unknown) =>
  showModal({
    title: '暂停失败',
    content: `${failureText(failure)}。如遇危险，请立即联系客服`,
    cancelText: '知道了',
    confirmText: '联系客服',
    success: ({ confirm }) => confirm && callHotLine(settings.bayPhone),
  })

function useAreaMachine(stationId: string, orderId: string) {
  const { position } = useBayPosition()
  const rental = useBayRental({
    stationId,
    orderId,
    /** Uses the Bluetooth link if there is one. Otherwise the service does it, so that nobody waits for a link. */
    async sendReset(code) {
      if (!link.isConnected) return command(code)
      await link.halt('reset')
      return done
    },
    onReset: () => task.clear(),
    onResetDone: () => showToast('复位成功'),
    // closes the page below, too, because it belongs to the same order
    openOrder: reLaunch,
  })
  const { workStatus } = rental
  const command = (deviceOperatorEvent: string) =>
    updateClientDeviceStatusApi({ stationId, deviceOperatorEvent, ...position })
  const task = useAreaTask({
    workStatus,
    mayMove: workStatus === ArmWork.washing || rental.arm.isUnknown,
    async pauseFromAfar() {
      const refusal = await inTime(dataOf(command(PAUSE)), TIME_TO_HALT / 2).then(() => undefined, failureText)
      // only the arm's state is certain: the service also accepts commands for an arm that is offline, and its answer can
      // get lost although the arm has stopped
      const asked = dataOf(getDeviceInfoClientApi({ stationId }))
      const work = (await inTime(asked, TIME_TO_HALT / 2).catch(() => undefined))?.workStatus
      const isHalting = !refusal && work === ArmWork.washing
      if (!isHalting && !isAtRest(work)) throw refusal
    },
    onPauseFailed: explainPauseFailure,
    onStartFailed: rental.arm.noteCommand,
  })
  const [isUnauthorized, setUnauthorized] = useState(false)
  // an old address also leads here, while somebody else may stand under the arm
  const own = useLoad(stationId, () => findOwnOrder(stationId))
  const isOurs = sameId(own.data, orderId) && isRentalServing(rental.order.data)
  const link = useBleConnect({
    name: isOurs ? rental.bay.station?.hardwareCode : undefined,
    isWashing: task.isWashing || !!task.sending,
    isStillOurs: async () => !(await inShortTime(dataOf(getUserOrderServingApi({ stationId }))))?.checkExistOrder,
    onFrame: task.hear,
    onAuthorized: isAuthorized => setUnauthorized(!isAuthorized),
  })
  const { enable } = link
  useEffect(() => {
    if (workStatus === ArmWork.ready) enable()
  }, [workStatus, enable])
  function connect() {
    if (!isOurs) own.reload()
    else if (!rental.bay.station) rental.bay.read()
    else link.connect()
  }
  return {
    ...rental,
    task,
    link: { ...link, connect },
    isUnauthorized,
    forgiveUnauthorized: () => setUnauthorized(false),
  }
}

export function useAreaWash(stationId: string, orderId: string) {
  const wash = useAreaMachine(stationId, orderId)
  const { order, task, workStatus, notices, isUnauthorized } = wash
  const site = useLoad(stationId, () => dataOf(getClientDeviceStartSiteApi({ stationId })))

  /** The driver may have bought time on another phone. The page stays open while a paused arm may still move. */
  async function leaveIfOver() {
    const latest = await order.read()
    if (isAtRest(workStatus) && timeStage(latest) === 'over') order.tellEnd()
  }

  /** A running wash can always be paused, even without time left. */
  function press(action: AreaAction) {
    if (order.hasEnded) return order.read()
    if (!task.isWashing && !task.sending) {
      const stage = timeStage(order.data)
      if (stage === 'over') return leaveIfOver()
      if (workStatus === ArmWork.stopped) return showToast('设备维护中')
      if (stage === 'usedUp') return showToast('请先延长使用时间')
      if (task.chosen.length === 0) return showToast('请先选择冲洗区域')
    }
    task.press(action, wash.link)
  }

  const [isLeaving, setLeaving] = useState(false)
  useBackAction(!!order.data && !order.hasEnded, () => setLeaving(true))
  // a machine that the service can't reach may still be washing, and can be paused over Bluetooth
  const isOut = (workStatus === ArmWork.unusable && !task.isWashing) || workStatus === ArmWork.stopped
  const isInMaintenance = isOut && !wash.machine.isResetting && !notices.kind && !order.hasEnded
  return {
    ...wash,
    isTurned: !!site.data?.carPositionStatus,
    press,
    isInMaintenance,
    isInterrupted: isInMaintenance || isLeaving || isUnauthorized || !!notices.kind,
    isLeaving,
    stay: () => setLeaving(false),
    /** Pauses the arm: the link can't always send it home when it ends, and the arm would then wash on. */
    endWash() {
      if (task.isWashing || task.sending) task.press(task.running ?? task.sending ?? 'water', wash.link)
    },
  }
}

export type AreaWashState = ReturnType<typeof useAreaWash>
