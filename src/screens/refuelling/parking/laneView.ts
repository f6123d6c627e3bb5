/*
 * Translates a lane's raw fields into what the driver is shown. parkingOf names the car's place,
 * for which hints has the advice, and laneClosure tells whether the lane can be used at all. Both
 * go through their checks in order, and the first match decides.
 */
import type { IRefuelStation } from '@/api/refuelling'
import { LaneCheck, LaneDevice } from '@/constants/refuelling'

export type Parking =
  | 'inService'
  | 'carReverse'
  | 'nocar'
  | 'parked'
  | 'askewLeft'
  | 'askewRight'
  | 'backward'
  | 'forward'
  | 'deviateLeft'
  | 'deviateRight'
  | 'pleasePark'

/** In the order of the numbers that the lane's sensors report. */
const sites: Parking[] = [
  'nocar',
  'parked',
  'askewLeft',
  'askewRight',
  'backward',
  'forward',
  'deviateLeft',
  'deviateRight',
  'pleasePark',
]

/**
 * The advice is the opposite of the place: a car too far 'forward' is told to go back.
 */
export const hints: Record<Parking, string | undefined> = {
  nocar: '请将汽车驶入加油岛',
  inService: '请等待当前服务结束后再扫码',
  carReverse: '车头反向进入，请联系营业员进行人工加油',
  parked: undefined,
  askewLeft: '请回正车身',
  askewRight: '请回正车身',
  forward: '请后退',
  backward: '请前进',
  deviateLeft: '请向右靠',
  deviateRight: '请向左靠',
  pleasePark: '请停车',
}

export function parkingOf(lane: Partial<IRefuelStation>, isInService: boolean): Parking | undefined {
  if (isInService || lane.deviceStatus === LaneDevice.serving) return 'inService'
  if (lane.reverseStatus === LaneCheck.wrong) return 'carReverse'
  // A missing carSite counts as 0, 'nocar'. A number past the list, such as 9, gives undefined,
  // and the caller decides what to show then.
  return sites[lane.carSite ?? 0]
}

const PAUSED = ['1', '3', '4']
const DEVICE_PAUSED = ['0', '3', '4']

interface Closure {
  cause: 'closed' | 'broken' | 'notFound'
  title: string
  detail: string
}

export function laneClosure(lane: IRefuelStation): Closure | undefined {
  const operation = lane.stationOperationStatus
  if (operation === '5')
    return {
      cause: 'closed',
      title: '暂停服务',
      detail: lane.scanTip || '暂停服务，为您带来的不便深表歉意，请选择人工加油服务',
    }
  // Of these states, just '3' shows the lane's own scanTip; without a tip it gets the fixed text
  // too.
  if (PAUSED.includes(operation) || DEVICE_PAUSED.includes(lane.deviceStatus))
    return {
      cause: 'broken',
      title: '服务暂停',
      detail: (operation === '3' && lane.scanTip) || '服务暂停，请联系营业员进行人工加油',
    }
  if (lane.adaptiveStatus === LaneCheck.wrong || lane.validStatus === LaneCheck.wrong)
    return { cause: 'broken', title: '无法机器人加油', detail: '特殊车辆，请联系营业员人工加油' }
  // A missing distanceEnable counts as too far, just like false.
  if (!lane.distanceEnable)
    return {
      cause: 'notFound',
      title: '定位距离过远',
      detail: '您的定位与加油站距离过远，请进入加油站后重新扫码加油，感谢配合。',
    }
  return undefined
}
