import { enum_micro_order_status as Status } from '../../src/constants/orders'
import type { Clock } from '../service/clock'
import type { WashGoods } from './washGoods'
import type { WashOrder } from './washOrder'

interface Parts {
  clock: Clock
  goods: WashGoods
  turn: (order: WashOrder, status: number) => void
  finish: (order: WashOrder) => void
  giveUp: (order: WashOrder, status: number) => void
}

/** In seconds: how long a driver has to buy more time. Faster machines make it shorter, but only down to `shortest`. */
const OVERTIME = { usual: 120, shortest: 15 }

export function letTimePass(orders: WashOrder[], { clock, goods, turn, finish, giveUp }: Parts) {
  clock.washing.each(seconds => {
    for (const order of orders) {
      order.startsIn = Math.max(0, order.startsIn - seconds)
      if (order.status !== Status.ORDER_SERVING || order.secondsLeft === 0 || order.halted) continue
      order.secondsLeft = Math.max(0, order.secondsLeft - seconds)
      if (order.secondsLeft > 0) continue
      order.patience = Math.max(OVERTIME.shortest, clock.real(OVERTIME.usual))
      turn(order, Status.ORDER_SERVING)
    }
  })

  clock.waiting.each(seconds => {
    for (const order of orders) {
      const isOver = order.status === Status.ORDER_SERVING && order.secondsLeft === 0
      if (order.status !== Status.ORDER_CREATE && order.status !== Status.ORDER_PAYED && !isOver) continue
      order.patience -= seconds
      // this machine sells no more time, so there is nothing to wait for
      if (order.patience > 0 && !(isOver && !goods.offerOf(order.machine).extension)) continue
      if (isOver) finish(order)
      else giveUp(order, order.status === Status.ORDER_PAYED ? Status.ORDER_ALL_REFUNDED : Status.ORDER_CLOSE)
    }
  })
}
