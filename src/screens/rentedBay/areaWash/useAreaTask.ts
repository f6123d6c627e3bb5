import { useCallback, useEffect, useRef, useState } from 'react'
import { ArmWork } from '@/constants/machine'
import { showToast } from '@/platform/dialogs'
import { useLatest, usePageForeground } from '@/platform/page'
import { useLater } from '@/platform/timing'
import type { AreaFrame } from './areaFrames'
import { toggleArea } from './areas'
import { type Arm, moveArm } from './arm'
import type { BleConnection } from './useBleConnect'

export type AreaAction = 'water' | 'bubble'

const starts = { water: 'startWater', bubble: 'startBubble' } as const
const TIME_TO_READ = 2000
/** Milliseconds between two places of the arm that are worth drawing. */
const PACE = 100

const NO_LINK = '请先连接设备蓝牙'

/** The areas that the driver has chosen, and how the machine washes them. */
export function useAreaTask(workStatus: string | undefined) {
  const [chosen, setChosen] = useState<number[]>([])
  const [running, setRunning] = useState<AreaAction>()
  const [sending, setSending] = useState<AreaAction>()
  const [arm, setArm] = useState<Arm>()
  const lastReport = useRef(0)

  /** Nothing is chosen, and nothing runs. */
  const clear = useCallback(() => {
    setChosen([])
    setRunning(undefined)
    setArm(undefined)
  }, [])

  // a machine that stands still again has done its work, whatever its last frames said
  const finish = useLatest(() => running && clear())
  useEffect(() => {
    if (workStatus === ArmWork.ready) finish()
    if (workStatus === ArmWork.paused) setRunning(undefined)
  }, [workStatus, finish])
  const later = useLater()
  const settle = () => (workStatus === ArmWork.ready || workStatus === ArmWork.unusable) && finish()
  const settleLatest = useLatest(settle)
  usePageForeground(() => later(settleLatest, TIME_TO_READ))

  /** Frames from before a start say nothing about the new wash. */
  function hear({ position, areas }: AreaFrame) {
    if (!running) return
    const [travel, angle] = position ?? []
    if (travel !== undefined && angle !== undefined && Date.now() - lastReport.current >= PACE) {
      lastReport.current = Date.now()
      setArm(last => moveArm(last, { travel, angle }))
    }
    if (areas?.length) setChosen(areas)
    else if (areas) clear()
  }

  const updateOf = (areas: number[]) => `update ${areas.join('')}` as const

  function touch(area: number, link: BleConnection) {
    if (!link.isConnected) return showToast(NO_LINK)
    if (running || sending) return showToast('当前区域冲洗完成后，可再次选择')
    const next = toggleArea(chosen, area)
    setChosen(next)
    if (next.length === 0) setArm(undefined)
    // sent once more before the start, which doesn't happen without it
    link.sendCommand(updateOf(next)).catch(() => undefined)
  }

  /** The buttons show what the machine has been told, never what it should have been. */
  async function tell(action: AreaAction, run: () => Promise<unknown>, then?: AreaAction) {
    setSending(action)
    try {
      await run()
      setRunning(then)
    } catch {
      showToast('指令发送失败，请重试')
    } finally {
      setSending(undefined)
    }
  }

  /** Pauses the running wash, or starts one with the areas on the screen. */
  function press(action: AreaAction, link: BleConnection) {
    if (sending) return
    if (!link.isConnected) return showToast(NO_LINK)
    if (running === action) return tell(action, () => link.sendCommand('pause'))
    if (running) return showToast('不能同时进行冲水和泡沫')
    const begin = async () => {
      await link.sendCommand(updateOf(chosen))
      await link.sendCommand(starts[action])
    }
    return tell(action, begin, action)
  }

  return { chosen, running, sending, arm, clear, hear, touch, press }
}

export type AreaTask = ReturnType<typeof useAreaTask>
