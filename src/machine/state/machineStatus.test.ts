/*
 * Runs raw points through the decoders of three product keys and checks the step, code and tip
 * that come out. Several cases set competing points on purpose, since the order of the rules
 * decides which one wins. Separate tests cover sensors that don't report and a key without a
 * decoder.
 */
import { expect, it } from 'vitest'
import type { MachinePoints } from '@/api/machines'
import { MACHINE_CODE as Code, MACHINE_GUIDE_STEP as Step } from '@/constants/machine'
import { getStatusCodeByMachineType } from './machineStatus'

/**
 * These keys cover the three ways of reading: a gantry with the vision names, a gantry with the
 * lite names, and a tunnel.
 */
const VISION = 'Rarevur'
const LITE = 'g8wlfc5b0bz'
const TUNNEL = 'g8wlob1ucMb'
/**
 * Standby, a parked car and sensor B at 1; cases spread this and add the point that should win
 * over it.
 */
const ready = { sts_standby: 1, sts_park_state: 1, sts_park_signal_B: 1 }

// Some cases depend on details of the order. With both bars at 0, the right one is named because
// it is looked at first. The left front strip is on, but its guard is 0, so the left rear one is
// named. At standby, sensor B at 0 sends the car back, while an absent B lets it go on.
it.each<{ is: string; product: string; values: MachinePoints; step?: number; code?: number; tip?: string }>([
  { is: 'ready', product: LITE, values: ready, step: Step.STEP_READY, code: Code.CODE_STOP },
  {
    is: 'offline before all else',
    product: LITE,
    values: { ...ready, ONLINE: 0, sts_machine_warn: 1 },
    step: Step.STEP_ONLINE,
    code: Code.CODE_ERROR,
    tip: '通讯盒子不在线',
  },
  { is: 'busy', product: LITE, values: { sts_standby: 0 }, step: Step.STEP_WAIT, code: Code.CODE_DISABLED },
  {
    is: 'blocked by both bars',
    product: VISION,
    values: { 左防撞: 0, 右防撞: 0 },
    step: Step.STEP_BUMPER,
    code: Code.CODE_ERROR,
    tip: '右侧防撞杆异常',
  },
  {
    is: 'blocked by the first strip that is on',
    product: LITE,
    values: {
      sts_left_collision_strip: 1,
      cmd_left_collision: 0,
      '传感器检测-左后竖防撞胶条': 1,
      '传感器检测-右后下防撞胶条': 1,
    },
    step: Step.STEP_BUMPER,
    code: Code.CODE_ERROR,
    tip: '左后竖防撞胶条异常',
  },
  {
    is: 'ready with its guard off',
    product: LITE,
    values: { ...ready, 左防撞: 0, cmd_collision_enable: 0 },
    step: Step.STEP_READY,
    code: Code.CODE_STOP,
  },
  {
    is: 'passed by the car',
    product: VISION,
    values: { '洗车进程-待机中': 1, '停车位置监控-停车检测B': 0 },
    step: Step.STEP_PARKING,
    code: Code.CODE_FORWORD,
  },
  {
    is: 'not reached yet',
    product: VISION,
    values: { '洗车进程-待机中': 1 },
    step: Step.STEP_PARKING,
    code: Code.CODE_CONTINUE,
  },
  { is: 'silent', product: VISION, values: {}, tip: '系统未接收到通讯盒子数据' },
  {
    is: 'too low',
    product: TUNNEL,
    values: { '洗车判断-车辆超高': 0 },
    step: Step.STEP_HIGH,
    code: Code.CODE_HIGHER,
  },
  {
    is: 'passed',
    product: TUNNEL,
    values: { '洗车判断-停车提示': 2 },
    step: Step.STEP_PARKING,
    code: Code.CODE_FORWORD,
  },
  { is: 'without a hint', product: TUNNEL, values: {}, step: Step.STEP_PARKING },
  { is: 'ready', product: TUNNEL, values: { '洗车判断-停好车': 1 }, step: Step.STEP_READY, code: Code.CODE_STOP },
])('tells that $product is $is', ({ product, values, step, code, tip }) => {
  const { step: told, statusCode, recordTip } = getStatusCodeByMachineType(product, values)
  // A step, code or tip that a case leaves out is expected to be undefined, so an extra one fails
  // the test.
  expect([told, statusCode, recordTip]).toEqual([step, code, tip])
})

it('knows nothing of a car without a sensor that reports', () => {
  const sensors = (values: MachinePoints) => getStatusCodeByMachineType(LITE, values).points
  // Standby is not a parking sensor, so all four sensors stay unknown.
  expect(sensors({ sts_standby: 1 })).toMatchObject({ stopAData: undefined, carBodyData: undefined })
  // One sensor that reports, even a 0, makes the absent ones count as 0.
  expect(sensors({ sts_park_signal_A: 0 })).toMatchObject({ stopAData: 0, carBodyData: 0 })
})

it('fails for a machine that it can not read', () => {
  // The connection code relies on this error: hear catches it and marks the machine as missing.
  expect(() => getStatusCodeByMachineType('a0', {})).toThrow()
})
