/*
 * Holds the codes for washing machines, arms and the steps of an order, along with the programme
 * of each wash mode. WASH_STEP is assembled from the step types and their picture prefixes, so
 * those tables must be defined before it. Arm codes are strings while the others are numbers,
 * which matters in strict comparisons.
 */
import { enum_wash_model } from './products'

/**
 * CODE_PAUSE is 0 and therefore falsy, so a missing code has to be told apart by comparison, not
 * by a truth test.
 */
export const MACHINE_CODE = {
  CODE_PAUSE: 0,
  CODE_DISABLED: 1,
  CODE_CONTINUE: 2,
  CODE_STOP: 3,
  CODE_DONE: 4,
  CODE_DEFAULT: -1,
  CODE_ERROR: -2,
  CODE_LONGER: -3,
  CODE_HIGHER: -4,
  CODE_FORWORD: -5,
  CODE_OFFLINE: -6,
  CODE_LEFT: -7,
  CODE_RIGHT: -8,
  CODE_WAIT: -9,
} as const
export type MACHINE_CODE = (typeof MACHINE_CODE)[keyof typeof MACHINE_CODE]

export const ArmWork = {
  /** Offline or broken. */
  unusable: '0',
  ready: '1',
  washing: '2',
  /** The arm is away from its home position and has to be reset. */
  stopped: '3',
  paused: '4',
} as const
export type ArmWork = (typeof ArmWork)[keyof typeof ArmWork]

export const ArmStep = {
  foam: '1',
  rinse: '2',
  /** The arm waits until the driver has scrubbed the car. */
  scrub: '3',
  detection: '4',
  preWash: '5',
} as const
export type ArmStep = (typeof ArmStep)[keyof typeof ArmStep]

export const MACHINE_GUIDE_STEP = {
  STEP_ONLINE: 1,
  STEP_WARNING: 2,
  STEP_STOP: 3,
  STEP_WAIT: 4,
  STEP_BUMPER: 5,
  STEP_LONG: 6,
  STEP_HIGH: 7,
  STEP_READY: 8,
  STEP_PARKING: 9,
} as const
export type MACHINE_GUIDE_STEP = (typeof MACHINE_GUIDE_STEP)[keyof typeof MACHINE_GUIDE_STEP]

export const OPERATE_STEP = {
  OPERATE_STEP_STOPCAR: 0,
  OPERATE_STEP_HANDLE: 1,
  OPERATE_STEP_PAY: 2,
  OPERATE_STEP_VALUEADD: 3,
} as const
export type OPERATE_STEP = (typeof OPERATE_STEP)[keyof typeof OPERATE_STEP]

/**
 * The same object under a second name, so a change to OPERATE_STEP shows up here as well.
 */
export const enum_normal_wash_step = OPERATE_STEP
export type enum_normal_wash_step = OPERATE_STEP

/** A tunnel's order is paid before parking (`PRE_`) or after it (`NORMAL_`). */
export const enum_tunnel_step = {
  PRE_PAY: 0,
  PRE_CONFIRM: 1,
  PRE_READYSTART: 2,
  NORMAL_STOPCAR: 0,
  NORMAL_PAY: 2,
} as const
/**
 * Comes down to 0, 1 or 2, since the two flows share numbers: 0 is both PRE_PAY and
 * NORMAL_STOPCAR, and 2 is both PRE_READYSTART and NORMAL_PAY. The number means something only
 * together with the flow.
 */
export type enum_tunnel_step = (typeof enum_tunnel_step)[keyof typeof enum_tunnel_step]

export const WASH_STEP_TYPE = {
  preWash: 1,
  brushWash: 2,
  sprayWash: 3,
  waxSpray: 4,
  lowAirDry: 5,
  airDry: 6,
  highAirDry: 7,
} as const
export type WASH_STEP_TYPE = (typeof WASH_STEP_TYPE)[keyof typeof WASH_STEP_TYPE]

/**
 * washStep looks its prefix up here, so a new step type needs an entry.
 */
export const WASH_STEP_IMG_PREFIX = {
  [WASH_STEP_TYPE.preWash]: 'pre_wash_',
  [WASH_STEP_TYPE.brushWash]: 'brush_wash_',
  [WASH_STEP_TYPE.sprayWash]: 'spray_wash_',
  [WASH_STEP_TYPE.waxSpray]: 'wax_spray_',
  [WASH_STEP_TYPE.lowAirDry]: 'low_air_dry_',
  [WASH_STEP_TYPE.airDry]: 'air_dry_',
  [WASH_STEP_TYPE.highAirDry]: 'high_air_dry_',
} as const

/** `num` says how often the step runs; 0 means that this mode leaves it out. */
const washStep = (type: number, step: WASH_STEP_TYPE, name: string, num: number) => ({
  type,
  step,
  name,
  imgPrefix: WASH_STEP_IMG_PREFIX[step],
  num,
})

/**
 * In each mode, type is the place from 1 to 5, while step names the kind of work. The fifth place
 * shows the difference: its step is 5, 6 or 7 depending on the strength of the drying. Wax keeps
 * its place with num 0 in the first two modes, so all three lists have the same length, and code
 * that shows only what runs has to look at num.
 */
export const WASH_STEP = {
  [enum_wash_model.MODEL_FAST]: [
    washStep(1, WASH_STEP_TYPE.preWash, '预洗', 1),
    washStep(2, WASH_STEP_TYPE.brushWash, '刷洗', 1),
    washStep(3, WASH_STEP_TYPE.sprayWash, '喷淋', 1),
    washStep(4, WASH_STEP_TYPE.waxSpray, '水蜡', 0),
    washStep(5, WASH_STEP_TYPE.lowAirDry, '低风干', 1),
  ],
  [enum_wash_model.MODEL_REGULAR]: [
    washStep(1, WASH_STEP_TYPE.preWash, '预洗', 1),
    washStep(2, WASH_STEP_TYPE.brushWash, '刷2遍', 2),
    washStep(3, WASH_STEP_TYPE.sprayWash, '喷淋', 1),
    washStep(4, WASH_STEP_TYPE.waxSpray, '水蜡', 0),
    washStep(5, WASH_STEP_TYPE.airDry, '中风干', 1),
  ],
  [enum_wash_model.MODEL_BETTER]: [
    washStep(1, WASH_STEP_TYPE.preWash, '预洗', 1),
    washStep(2, WASH_STEP_TYPE.brushWash, '刷2遍', 2),
    washStep(3, WASH_STEP_TYPE.sprayWash, '喷淋', 1),
    washStep(4, WASH_STEP_TYPE.waxSpray, '水蜡', 1),
    washStep(5, WASH_STEP_TYPE.highAirDry, '高风干', 1),
  ],
}

export const WASH_AUDIO_TYPE = {
  AUDIO_TYPE_COMPLETE: 1,
  AUDIO_TYPE_WARN: 2,
  AUDIO_TYPE_ABNORMAL: 3,
} as const
export type WASH_AUDIO_TYPE = (typeof WASH_AUDIO_TYPE)[keyof typeof WASH_AUDIO_TYPE]
