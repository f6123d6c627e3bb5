/*
 * Checks the driver's texts from raw tunnel readings onwards. Each case goes through the real
 * conversion to a status first, so a change in either the conversion or guideText can break it.
 */
import { expect, it } from 'vitest'
import { getStatusCodeByMachineType, type MachineStatus } from '@/machine/state/machineStatus'
import { guideText } from './guideText'

const says = (values: Record<string, number>): MachineStatus => getStatusCodeByMachineType('tunnel', values)
const PARKED = '洗车判断-停好车'

it.each([
  {
    is: 'on its way',
    machine: says({ '洗车判断-停车提示': 3 }),
    reads: ['左侧停偏，请停在输送带上', '按屏幕提示停车'],
  },
  { is: 'parked', machine: says({ [PARKED]: 1 }), reads: ['车已停好', '请点击下一步'] },
  {
    is: 'parked behind one that is washed',
    machine: says({ [PARKED]: 1, '洗车机状态-待机中': 0 }),
    reads: ['车已停好', '洗车机正在服务中，请等待'],
  },
  {
    is: 'in a broken tunnel',
    machine: says({ '洗车机状态-报警中': 1 }),
    reads: ['洗车机状态异常，请联系客服', undefined],
  },
  { is: 'in a silent tunnel', machine: says({}), reads: ['按屏幕提示停车', undefined] },
])('the driver of a car that is $is reads $reads', ({ machine, reads }) => {
  // Picking out both texts turns an absent detail into undefined, which the table can state.
  const { title, detail } = guideText(machine)
  expect([title, detail]).toEqual(reads)
})
