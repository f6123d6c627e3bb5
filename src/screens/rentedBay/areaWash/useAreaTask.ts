import { useCallback, useEffect, useRef, useState } from 'react'
import { ArmWork } from '@/constants/machine'
import { showToast } from '@/platform/dialogs'
import { useLatest, usePageForeground } from '@/platform/page'
import { useLater } from '@/platform/timing'
import { inTime } from '@/utils/inTime'
import type { AreaFrame } from './areaFrames'
import { toggleArea } from './areas'
import { type Arm, moveArm } from './arm'
import type { BleConnection } from './useBleConnect'

export type AreaAction = 'water' | 'bubble'

const starts = { water: 'startWater', bubble: 'startBubble' } as const
const TIME_TO_READ = 2000
/** The milliseconds between two positions of the arm that are drawn. */
const PACE = 100
/** In milliseconds. Short, because the arm moves on while the app tries a weak link. */
const LINK_PATIENCE = 3000
/** A machine that was paused reports it within this time. */
const TIME_TO_REST = 5000

const NO_LINK = '请先连接设备蓝牙'

interface TaskOf {
  workStatus?: ArmWork
  /** Also true while the arm's state is unknown. */
  mayMove: boolean
  /** Pauses the machine without the link; fails while it may still move. */
  pauseFromAfar: () => Promise<unknown>
  onPauseFailed: (failure: unknown) => void
  /** The arm may have begun all the same. */
  onStartFailed: () => void
}

function useOrders({ workStatus, mayMove, pauseFromAfar, onPauseFailed, onStartFailed }: TaskOf) {
  const [running, setRunning] = useState<AreaAction>()
  const [sending, setSending] = useState<AreaAction>()
  const [isHalted, setHalted] = useState(false)
  const halting = useRef(false)
  useEffect(() => {
    if (workStatus !== ArmWork.washing) setHalted(false)
  }, [workStatus])
  useEffect(() => {
    if (!isHalted) return
    const timer = setTimeout(setHalted, TIME_TO_REST, false)
    return () => clearTimeout(timer)
  }, [isHalted])

  /** The arm may wash, but this page was opened anew and doesn't know with what. */
  const isUnknown = mayMove && !running && !sending && !isHalted

  async function halt(action: AreaAction, link: BleConnection) {
    if (halting.current) return
    halting.current = true
    setSending(action)
    try {
      const pauseByLink = () => inTime(link.halt('pause'), LINK_PATIENCE)
      // the controller only knows of washes that it has begun itself
      await (isUnknown ? pauseFromAfar().catch(pauseByLink) : pauseByLink().catch(pauseFromAfar))
      setRunning(undefined)
      setHalted(true)
    } catch (failure) {
      onPauseFailed(failure)
    }
    halting.current = false
    setSending(undefined)
  }

  async function start(action: AreaAction, areas: number[], link: BleConnection) {
    setSending(action)
    try {
      await link.start(starts[action], areas)
      setRunning(action)
    } catch {
      onStartFailed()
      if (!halting.current) showToast('指令发送失败，请重试')
    }
    if (!halting.current) setSending(undefined)
  }

  return { running, sending, isUnknown, isWashing: !!running || isUnknown, halt, start, forget: setRunning }
}

export function useAreaTask(task: TaskOf) {
  const { workStatus } = task
  const { running, sending, isUnknown, isWashing, halt, start, forget } = useOrders(task)
  const [chosen, setChosen] = useState<number[]>([])
  const [arm, setArm] = useState<Arm>()
  const lastReport = useRef(Number.NEGATIVE_INFINITY)

  const clear = useCallback(() => {
    setChosen([])
    forget(undefined)
    setArm(undefined)
  }, [forget])

  // a machine that is ready again has finished, whatever its last frames said
  const before = useRef(workStatus)
  const finish = useLatest(() => (running || before.current === ArmWork.washing) && clear())
  useEffect(() => {
    if (workStatus === ArmWork.ready) finish()
    if (workStatus === ArmWork.paused) forget(undefined)
    before.current = workStatus
  }, [workStatus, finish, forget])
  const later = useLater()
  const settleLatest = useLatest(() => workStatus === ArmWork.ready && finish())
  usePageForeground(() => later(settleLatest, TIME_TO_READ))

  /** Frames that come while nothing runs belong to an earlier wash. */
  function hear({ position, areas }: AreaFrame) {
    if (!isWashing) return
    const [travel, angle] = position ?? []
    if (travel !== undefined && angle !== undefined && performance.now() - lastReport.current >= PACE) {
      lastReport.current = performance.now()
      setArm(last => moveArm(last, { travel, angle }))
    }
    if (areas?.length) setChosen(areas)
    else if (areas) clear()
  }

  function touch(area: number, link: BleConnection) {
    if (!link.isConnected) return showToast(NO_LINK)
    if (isWashing || sending) return showToast('当前区域冲洗完成后，可再次选择')
    const next = toggleArea(chosen, area)
    setChosen(next)
    if (next.length === 0) setArm(undefined)
    // a failure doesn't matter: the areas are sent once more before the start
    link.send(`update ${next.join('')}`).catch(() => undefined)
  }

  function press(action: AreaAction, link: BleConnection) {
    const current = running ?? sending ?? (isUnknown ? action : undefined)
    if (current === action) return halt(action, link)
    if (current) return showToast('不能同时进行冲水和泡沫')
    if (!link.isConnected) return showToast(NO_LINK)
    return start(action, chosen, link)
  }

  return { chosen, running, sending, isUnknown, isWashing, arm, clear, hear, touch, press }
}

export type AreaTask = ReturnType<typeof useAreaTask>
