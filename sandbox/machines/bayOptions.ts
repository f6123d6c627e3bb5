/*
 * Builds the desk settings for guided bays and the end and refund buttons for timed machines. Each
 * option reads from and writes to the bay and order objects handed in, so nothing is stored here.
 */
import { enum_micro_order_status } from '../../src/constants/orders'
import { FAULTS } from './guidedBays'
import type { Options, SettableParts } from './machineOptions'
import type { Machine } from './machines'

const isGuided = ({ kind }: Machine) => kind === 'guided'

export const bayOptions = ({ bays, orders }: SettableParts): Options => ({
  fault: {
    label: '故障',
    choices: { '': '无', ...Object.fromEntries(Object.entries(FAULTS).map(([code, { text }]) => [code, text])) },
    get: machine => bays.of(machine).fault,
    set: bays.report,
    only: isGuided,
  },
  next: {
    label: '下一步',
    choices: { '': '按模式', 高压冲洗: '改为冲洗' },
    // Any queued step shows as this choice, whatever its id.
    get: machine => (bays.of(machine).next ? '高压冲洗' : ''),
    set: bays.queue,
    only: isGuided,
  },
  buttons: {
    label: '设备按钮',
    choices: { end: '结束洗车', refund: '故障退款' },
    get: () => '',
    set(machine, value) {
      const order = orders.lastAt(machine)
      // Without an order the status is undefined, so the button does nothing then either.
      if (order?.status !== enum_micro_order_status.ORDER_SERVING) return
      if (value === 'refund') orders.refund(order)
      else orders.finish(order)
    },
    only: ({ kind }) => kind === 'timed',
  },
})
