/*
 * Turns the raw points of a machine into a status with a step, a code and texts for the driver.
 * The product key selects a decoder; gantry points first go through readGantry, while tunnel
 * points are judged directly. Both judges stop at the first condition that holds, so their order
 * is the priority, with an offline box before the rest. No state is kept between calls, so equal
 * points give an equal status.
 */
import type { MachinePoints } from '@/api/machines'
import { MACHINE_CODE as Code, MACHINE_GUIDE_STEP as Step } from '@/constants/machine'
import { readGantry } from './gantryPoints'

/**
 * All fields are optional because a judge may find nothing to say; hear then keeps the code and
 * title from before.
 */
export interface MachineStatus {
  step?: Step
  statusCode?: Code
  statusTitle?: string
  /**
   * Names the particular cause where statusTitle may hold just the general text.
   */
  recordTip?: string
  /** At a gantry only. */
  headerTitle?: string
  footerTitle?: string
  isAtWork?: boolean
  /** At a gantry only. */
  points?: ReturnType<typeof readGantry>['points']
}

const status = (step: Step, statusCode: Code, statusTitle = '', more: MachineStatus = {}): MachineStatus => ({
  step,
  statusCode,
  statusTitle,
  ...more,
})

const broken = (step: Step, recordTip: string, statusTitle = '洗车机状态异常，请联系客服') =>
  status(step, Code.CODE_ERROR, statusTitle, { recordTip })

/**
 * This object and the two below are shared by all calls; the decoders spread them into a new
 * object and must not change them.
 */
const offline = broken(Step.STEP_ONLINE, '通讯盒子不在线', '洗车机网络不佳，请等待或联系客服')
const alarm = broken(Step.STEP_WARNING, '洗车机异常报警')
const stopped = broken(Step.STEP_STOP, '洗车机停止中', '洗车机停止中，请联系客服')

const parking = (statusCode: Code, headerTitle: string) =>
  status(Step.STEP_PARKING, statusCode, '请听从洗车机引导正确停车！', {
    headerTitle,
    footerTitle: `检测到车辆未停到指定位置，${headerTitle}`,
  })

/** The first line that applies counts. */
function judgeGantry({ points, online, parked, tooFar, collision }: ReturnType<typeof readGantry>): MachineStatus {
  // The comparisons are strict, so an absent point is never taken for 0: a box that doesn't report
  // ONLINE is not offline.
  if (online === 0) return offline
  if (points.warningData === 1) return alarm
  if (points.stopData === 1) return stopped
  if (points.waitData === 0) return status(Step.STEP_WAIT, Code.CODE_DISABLED, '洗车机正在服务中，请等待')
  // Compared with undefined because an empty text is a collision, too.
  if (collision !== undefined) return broken(Step.STEP_BUMPER, collision)
  if (points.waitData === 1 && parked)
    return status(Step.STEP_READY, Code.CODE_STOP, '', {
      headerTitle: '车已停好',
      footerTitle: '检测到车已停好,请选择洗车模式',
    })
  if (tooFar) return parking(Code.CODE_FORWORD, '请缓慢后退')
  // Without a standby value there is no basis for a hint, so the status stays empty.
  return points.waitData === 1 ? parking(Code.CODE_CONTINUE, '请缓慢前进') : {}
}

const decodeGantry = (names: 'vision' | 'lite') => (values: MachinePoints) => {
  const gantry = readGantry(values, names)
  // Spreading false adds nothing, so the tip appears only when no values came at all. judgeGantry
  // returns an empty status for those, so the tip replaces no other.
  const silent = Object.keys(values).length === 0 && { recordTip: '系统未接收到通讯盒子数据' }
  return { ...judgeGantry(gantry), ...silent, isAtWork: gantry.points.waitData === 0, points: gantry.points }
}

const tunnelParking: Record<number, MachineStatus | undefined> = {
  0: status(Step.STEP_PARKING, Code.CODE_CONTINUE, '请继续前行'),
  1: status(Step.STEP_PARKING, Code.CODE_CONTINUE, '请继续前行'),
  2: status(Step.STEP_PARKING, Code.CODE_FORWORD, '车辆超前，请缓慢后退'),
  3: status(Step.STEP_PARKING, Code.CODE_LEFT, '左侧停偏，请停在输送带上'),
  4: status(Step.STEP_PARKING, Code.CODE_RIGHT, '右侧停偏，请停在输送带上'),
}

/**
 * An absent standby point gives false here: the tunnel is at work only if it reports 0.
 */
const decodeTunnel = (values: MachinePoints): MachineStatus => ({
  ...judgeTunnel(values),
  isAtWork: values['洗车机状态-待机中'] === 0,
})

function judgeTunnel(values: MachinePoints): MachineStatus {
  const is = (name: string, value: 0 | 1) => values[name] === value
  if (is('ONLINE', 0)) return offline
  if (is('洗车机状态-报警中', 1)) return alarm
  if (is('洗车机状态-停止中', 1)) return stopped
  // In this check and the next, 0 means that the car doesn't fit; an absent point lets it pass.
  if (is('洗车判断-车辆超长', 0)) return status(Step.STEP_LONG, Code.CODE_LONGER, '请退出洗车区域')
  if (is('洗车判断-车辆超高', 0)) return status(Step.STEP_HIGH, Code.CODE_HIGHER, '请退出洗车区域')
  if (is('洗车判断-停好车', 1)) return status(Step.STEP_READY, Code.CODE_STOP)
  // An absent hint becomes NaN, which finds no entry, just like a number outside 0 to 4. Either
  // way only the parking step is returned, without a code or title.
  return tunnelParking[values['洗车判断-停车提示'] ?? Number.NaN] ?? { step: Step.STEP_PARKING }
}

const decoders: Record<string, ((values: MachinePoints) => MachineStatus) | undefined> = {
  Rarevur: decodeGantry('vision'),
  g8wlYE1rdHM: decodeGantry('lite'),
  g8wl6UgJsKw: decodeGantry('lite'),
  g8wl1AtBKLr: decodeGantry('lite'),
  g8wlfc5b0bz: decodeGantry('lite'),
  tunnel: decodeTunnel,
  g8wlob1ucMb: decodeTunnel,
}

/**
 * Callers must expect an error for an unknown key: hear catches it, whereas readPoints rejects,
 * which checkHomings absorbs with allSettled.
 */
export function getStatusCodeByMachineType(productKey: string, values: MachinePoints) {
  const decode = decoders[productKey]
  if (!decode) throw new Error(`No decoder for the machine ${productKey}`)
  return decode(values)
}
