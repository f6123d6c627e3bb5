import type { MachinePoints } from '@/api/machines'

/** What a tunnel's sensors say to a driver who wants to leave. */
export interface ExitSensors {
  /** No car is being washed. */
  isIdle: boolean
  /** Nothing stands under the gate. */
  isClear: boolean
  /** The end that the gate was last seen at; between them it is on its way. */
  gate: 'opened' | 'closed'
  /** It stands there now. */
  isThere: boolean
}

const isSet = (points: MachinePoints, name: string) => points[name] === 1

const OPENED = '洗车判断-2道闸开到位'
const CLOSED = '洗车判断-2道闸关到位'

/** Nothing when the gate's own sensors say nothing now: a box that is offline repeats what it said before. */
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
  /** Absent until they have been read. */
  sensors?: ExitSensors
  /** The gate has been told to move and hasn't arrived. */
  isMoving: boolean
  /** The last try to read them failed. */
  isStale?: boolean
}

interface ExitView {
  title: string
  button: string
  isOpen: boolean
  action?: 'open' | 'close'
  hint?: string
}

/** What the page says; it calls the gate open only while its sensor does, and moves nothing that it can't see. */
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
