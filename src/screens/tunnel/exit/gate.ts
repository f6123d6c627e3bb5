import type { MachinePoints } from '@/api/machines'

export interface ExitSensors {
  isIdle: boolean
  /** No car stands under the gate. */
  isClear: boolean
  /** The last position that the gate has reached. */
  gate: 'opened' | 'closed'
  /** The gate is in that position now; otherwise it is moving. */
  isThere: boolean
}

const isSet = (points: MachinePoints, name: string) => points[name] === 1

const OPENED = '洗车判断-2道闸开到位'
const CLOSED = '洗车判断-2道闸关到位'

/** Undefined if the gate's state isn't known now. A machine that is offline only repeats its old values. */
export function readExit(points: MachinePoints, known: ExitSensors['gate'] = 'closed'): ExitSensors | undefined {
  const isSilent = points[OPENED] === undefined && points[CLOSED] === undefined
  if (isSilent || points.ONLINE === 0) return undefined
  const isOpen = isSet(points, OPENED)
  const isClosed = isSet(points, CLOSED)
  return {
    isIdle: isSet(points, '洗车机状态-待机中'),
    isClear: isSet(points, '传感器检测-入口光电'),
    gate: isOpen ? 'opened' : isClosed ? 'closed' : known,
    isThere: isOpen || isClosed,
  }
}

interface Exit {
  sensors?: ExitSensors
  isMoving: boolean
  isStale?: boolean
}

interface ExitView {
  title: string
  button: string
  isOpen: boolean
  action?: 'open' | 'close'
  hint?: string
}

/** The gate counts as open only while its sensor says so, and it is never moved if its state isn't known. */
export function exitView({ sensors, isMoving, isStale }: Exit): ExitView {
  if (!isStale) return viewOf(sensors, isMoving)
  const { button } = viewOf(isMoving ? sensors : undefined, isMoving)
  return { title: '道闸状态未知，请勿驶离', button, isOpen: false, hint: '网络不稳定，正在重新连接…' }
}

function viewOf(sensors: ExitSensors | undefined, isMoving: boolean): ExitView {
  const isOpen = sensors?.gate === 'opened'
  if (isMoving)
    return isOpen
      ? { title: '正在关闸', button: '关闸中…', isOpen }
      : { title: '可开闸离开', button: '开闸中…', isOpen }
  if (isOpen) {
    const title = sensors.isThere ? '已开闸，请向前驶离' : '道闸未完全打开，请勿驶离'
    return { title, button: '关闸，继续洗', isOpen, action: 'close' }
  }
  const closed = { title: '可开闸离开', button: '开闸', isOpen }
  if (!sensors) return { ...closed, hint: '正在读取道闸状态…' }
  return sensors.isIdle ? { ...closed, action: 'open' } : { ...closed, hint: '请等待，前车洗完后可开闸' }
}
