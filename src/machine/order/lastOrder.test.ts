import { expect, it } from 'vitest'
import type { WashOrderDetail } from '@/api/washOrders'
import { lastStage } from './lastOrder'

const NOW = 1_800_000_000_000
const MINUTE = 60_000

const order = (orderStatus: number, age: number, more: Partial<WashOrderDetail> = {}) =>
  ({ orderId: 1, orderStatus, createDate: NOW - age, factoryNo: '3401', ...more }) as WashOrderDetail

it.each([
  { is: 'a wash that runs, also elsewhere', order: order(2001, 20 * MINUTE, { factoryNo: '3301' }), stage: 'serving' },
  { is: 'a wash that nobody ended', order: order(2001, 20 * MINUTE + 1), stage: undefined },
  { is: 'a paid order that may still start', order: order(2000, 7 * MINUTE), stage: 'starting' },
  { is: 'a paid order at another machine', order: order(2000, MINUTE, { factoryNo: '3301' }), stage: undefined },
  { is: 'a paid order that will be refunded', order: order(2000, 8 * MINUTE), stage: undefined },
  { is: 'a wash that an alarm stopped', order: order(5000, MINUTE, { isAlarm: true }), stage: undefined },
  { is: 'an order that nobody paid', order: order(1000, MINUTE), stage: 'unpaid' },
  { is: 'an unpaid order elsewhere', order: order(1000, MINUTE, { factoryNo: '3301' }), stage: undefined },
  { is: 'a finished wash', order: order(5000, MINUTE, { isAlarm: false }), stage: undefined },
])('a driver with $is: $stage', ({ order, stage }) => expect(lastStage(order, '3401', NOW)).toBe(stage))
