/*
 * Runs the page on which single areas are washed over a Bluetooth link to the bay's controller.
 * Two channels feed it: useLiveReading brings the device's status and messages, and useBleConnect
 * passes its frames to the area task. An action goes through press, which checks order, machine,
 * time and chosen areas before it hands the action and the link to the task. Reset, extension and
 * notices work on the same order and device reading, and leaving after the end is left to
 * useServiceOrder.
 */
import { useEffect, useState } from 'react'
import { type Answer, dataOf } from '@/api/answer'
import { getClientDeviceStartSiteApi, getDeviceInfoClientApi, updateClientDeviceStatusApi } from '@/api/bay'
import { showToast } from '@/platform/dialogs'
import { useBackAction } from '@/platform/page'
import { useLoad } from '@/platform/useLoad'
import { useLiveReading } from '@/wash/machine/useLiveReading'
import { isTrue, Work } from '../../shared/bayCodes'
import { readBayMessage } from '../../shared/bayMessages'
import { useBayPosition } from '../../shared/bayPosition'
import { useBayExtension } from '../../shared/useBayExtension'
import { useBayNotices } from '../../shared/useBayNotices'
import { useBayStation } from '../../shared/useBayStation'
import { timeStage, useBayTime } from '../../shared/useBayTime'
import { useReset } from '../../shared/useReset'
import { useServiceOrder } from '../../shared/useServiceOrder'
import { type AreaAction, useAreaTask } from './useAreaTask'
import { useBleConnect } from './useBleConnect'

/** Until then a machine away from its place is no case for the staff. */
const TIME_TO_RESET = 60_000

/**
 * Stands for the service's answer when a reset went over the link, so that useReset gets the same
 * shape from both ways.
 */
const done: Answer = { code: 200, data: null }

/** Everything of the wash of single areas: the link to the controller, the areas, the order and its time. */
export function useAreaWash(stationId: string, orderId: string) {
  const bay = useBayStation(stationId)
  const site = useLoad(stationId, () => dataOf(getClientDeviceStartSiteApi({ stationId })))
  const [isTold, setTold] = useState(false)
  const order = useServiceOrder(orderId, isTold)

  const device = useLiveReading({
    service: 'kestro',
    stationId,
    ask: () => dataOf(getDeviceInfoClientApi({ stationId })),
    onMessage(text) {
      const message = readBayMessage(text)
      if (!message) return order.read()
      if (message === 'serviceEnd') setTold(true)
      if (message === 'resetDone') showToast('复位成功')
      machine.settle()
      notices.hear(message)
    },
  })
  // Stays empty until the first reading, so none of the comparisons with Work holds before the
  // machine's state is known.
  const workStatus = device.data && String(device.data.workStatus)

  const [isUnauthorized, setUnauthorized] = useState(false)
  const task = useAreaTask(workStatus)
  const link = useBleConnect({
    name: bay.station?.hardwareCode,
    onFrame: task.hear,
    onUnauthorized: () => setUnauthorized(true),
  })
  const { enable, isConnected } = link
  // Runs again when either the status or the link changes, so enable is called both when the
  // machine turns idle under a standing link and when the link comes up, or comes back, at an idle
  // machine.
  useEffect(() => {
    if (workStatus === Work.idle && isConnected) enable()
  }, [workStatus, isConnected, enable])

  // locate isn't called in this hook: a reset through the service carries the position remembered
  // from before.
  const { position } = useBayPosition()
  /** Over the air where that works; a machine that stands still is no reason to wait for a link. */
  const machine = useReset(
    workStatus,
    async code => {
      // The code matters only on this way: reset('3') without a link sends '3' as
      // deviceOperatorEvent, while over the link the command is always 'reset'. If sendCommand
      // rejects, there is no second try through the service.
      if (!isConnected) return updateClientDeviceStatusApi({ stationId, deviceOperatorEvent: code, ...position })
      await link.sendCommand('reset')
      return done
    },
    TIME_TO_RESET,
  )

  const extension = useBayExtension({ stationId, orderId, onExtended: order.read, onOrderGone: order.leaveSoon })
  const notices = useBayNotices({
    stationId,
    orderId,
    onClose() {
      setTold(false)
      extension.close()
    },
    onExtend: extension.open,
    onEnded: order.read,
    leave: order.leave,
    async reset() {
      // The task is cleared only after the reset has gone out; a reset that wasn't sent leaves it
      // as it was, and the result tells the notices which of the two happened.
      const isSent = await machine.reset('3')
      if (isSent) task.clear()
      return isSent
    },
  })
  const secondsLeft = useBayTime(order.data, {
    onUsedUp: () => notices.open('timeEnd'),
    onOver() {
      extension.close()
      order.read()
    },
  })

  /** A running wash can always be paused; a new one needs an order with time left, and areas. */
  function press(action: AreaAction) {
    if (!task.running) {
      // The order of these checks decides what the driver is told. An ended order comes first and
      // is only read again, because that reading makes useServiceOrder lead away. Used-up time
      // comes after the machine's state, so nobody is asked to extend the time at a machine that
      // is away.
      const stage = timeStage(order.data)
      if (order.hasEnded || stage === 'over') return order.read()
      if (workStatus === Work.away) return showToast('设备维护中')
      if (stage === 'usedUp') return showToast('请先延长使用时间')
      if (task.chosen.length === 0) return showToast('请先选择冲洗区域')
    }
    task.press(action, link)
  }

  // A machine can be out for a harmless reason, such as a reset under way, so isInMaintenance also
  // requires that no reset runs, no notice is open and the order hasn't ended.
  const isOut = workStatus === Work.offline || workStatus === Work.away
  const [isLeaving, setLeaving] = useState(false)
  // Going back is held up only while a loaded order is still running; before it is loaded and
  // after its end the driver leaves without a question.
  useBackAction(!!order.data && !order.hasEnded, () => setLeaving(true))
  return {
    bay,
    isTurned: isTrue(site.data?.carPositionStatus),
    order,
    device,
    task,
    link,
    extension,
    notices,
    secondsLeft,
    press,
    /** Somebody else has to see to the machine. */
    isInMaintenance: isOut && !machine.isResetting && !notices.kind && !order.hasEnded,
    isUnauthorized,
    forgiveUnauthorized: () => setUnauthorized(false),
    isLeaving,
    stay: () => setLeaving(false),
  }
}

export type AreaWashState = ReturnType<typeof useAreaWash>
