/*
 * Invents past wash orders for two drivers, and ratings for part of them. In `wash` nearly
 * everything follows from the index: the machine, mode, payment, status and age of the order, with
 * 0 as the most recent. The dates count back from the moment of the call, so the history keeps its
 * shape whenever it is made. `evaluatePast` goes through such a list and hands each rating to
 * `add`.
 */
import type { EvaluationSaveRequest } from '../../src/api/evaluation'
import type { OrderItem } from '../../src/api/orderContent'
import type { CreateWashOrderRequest } from '../../src/api/washOrders'
import { enum_micro_order_status as Status } from '../../src/constants/orders'
import { enum_micro_pay as Pay } from '../../src/constants/payment'
import { getDateFormat } from '../../src/utils/dates'
import type { Machine } from '../machines/machines'
import { drivers } from '../people/drivers'
import { usualRequest } from './usualRequest'
import type { WashGoods } from './washGoods'
import { sellsModes, washModes } from './washModes'
import type { WashOrder } from './washOrder'

const DAY = 86_400_000
const MINUTE = 60_000
const COUNT = 60
const FIRST_ID = 259_000_001

/**
 * The keys are indexes into the history, counted back from the newest order. An index that isn't
 * listed gives a completed wash.
 */
const others: Record<number, number> = {
  2: Status.ORDER_WAIT_REFUND,
  5: Status.ORDER_CLOSE,
  8: Status.ORDER_ALL_REFUNDED,
  12: Status.ORDER_PART_REFUNDED,
  17: Status.ORDER_COMPLETE_NO_PAY,
  23: Status.ORDER_SERVING_NO_PAY,
  29: Status.ORDER_CLOSE,
  36: Status.ORDER_PAYED,
  44: Status.ORDER_CREATE,
  51: Status.ORDER_ALL_REFUNDED,
}
/**
 * Orders in these states get no start, and therefore no end either.
 */
const UNPAID: number[] = [Status.ORDER_CLOSE, Status.ORDER_CREATE]

/**
 * The first matching rule wins. Index 6 fits both the first and the second, and is paid in full by
 * the right.
 */
function payWith(request: CreateWashOrderRequest, userId: number, index: number) {
  const price = Number(request.price)
  // With a price of 25 and 5 saved, 20 goes to cash and `discountPrice` is "5.00". When nothing is
  // left to pay, the cash command is dropped.
  const pay = (saved: number, more: Partial<CreateWashOrderRequest>) => {
    const payPrice = price - saved
    const cashPayCommand = payPrice > 0 ? { price: payPrice, type: Pay.ALIPAY_APP, openId: '' } : undefined
    return { ...request, payPrice, discountPrice: saved.toFixed(2), cashPayCommand, ...more }
  }
  if (index % 11 === 6) return pay(price, { activityPayCommandList: [{ price, type: Pay.ACTIVITY_SUPER }] })
  if (index % 5 === 1) return pay(5, { ticketPayCommand: { price: 5, type: Pay.TICKET_PAY, ticketCode: 900 + index } })
  if (index % 7 === 3) return pay(2, { pointPayCommand: { price: 2, type: Pay.POINT_PAY, point: 200, userId } })
  return request
}

/** The oldest first. */
export function washHistory(goods: WashGoods, machines: Machine[]): WashOrder[] {
  const wash = (index: number, userId: number, carNo: string): WashOrder => {
    // Steps of three spread neighbouring orders over different machines. With ten machines the
    // order is 0, 3, 6, 9, 2 and so on.
    const machine = machines[(index * 3) % machines.length]
    const mode = sellsModes(machine) ? washModes()[index % 3] : undefined
    const request = { ...payWith(usualRequest(goods, machine, mode), userId, index), carNo }
    // Read back from the request, so that the order and its request can't disagree about what was
    // bought.
    const [item]: OrderItem[] = JSON.parse(request.orderContent)
    const status = others[index] ?? Status.ORDER_COMPLETE
    // Orders lie 2.95 days apart, which puts index 59 about 177 days back. The shift of up to 376
    // minutes varies the time of day and is too small to change their order.
    const created = Date.now() - (index + 1) * 2.95 * DAY - (index % 9) * 47 * MINUTE
    const started = UNPAID.includes(status) ? undefined : created + 2 * MINUTE
    // Newer orders get higher ids: index 0 gives 259000061 for the first driver and index 59 gives
    // 259000002. Another driver's ids are moved by a multiple of 100, which keeps the ranges of 60
    // apart.
    const orderId = FIRST_ID + COUNT - index + (userId - drivers.林小满.id) * 100
    return {
      orderId,
      orderNo: `XC${getDateFormat(created, 'YMD')}${orderId}`,
      userId,
      machine,
      status,
      request,
      item,
      created,
      started,
      ended:
        started && status >= Status.ORDER_WAIT_REFUND ? started + goods.secondsOf(machine, item) * 1000 : undefined,
      secondsLeft: 0,
      fullSeconds: goods.secondsOf(machine, item),
      extensions: [],
      starting: false,
      startsIn: 0,
      patience: 0,
    }
  }
  // Counts the index down, so three orders are made as 2, 1, 0 and the oldest comes first.
  const of = (userId: number, count: number, carNo: string) =>
    Array.from({ length: count }, (_, index) => wash(count - 1 - index, userId, carNo))
  return [...of(drivers.林小满.id, COUNT, '浙A36K7M'), ...of(drivers.周明.id, 3, '浙AD52816')]
}

const praise = ['洗得很干净，轮毂也亮了。', '', '排队时间短，下次还来。']

export function evaluatePast(past: WashOrder[], add: (request: EvaluationSaveRequest) => unknown) {
  // This index is the position in the list, not the one that `wash` was given.
  for (const [index, { orderId, machine, status }] of past.entries()) {
    if (status !== Status.ORDER_COMPLETE || index % 3) continue
    // Grades alternate between 4 and 5: position 0 gets 4, 5, 4 and position 3 gets 5, 4, 5.
    const grades = [1, 2, 3].map(gradeId => ({ gradeId, gradeValue: 5 - ((index + gradeId) % 2) }))
    // Only multiples of 3 get this far, so the division gives a whole number and the texts take
    // turns.
    const content = praise[(index / 3) % praise.length]
    add({ orderId, factoryId: machine.station.id, content, annexUrls: [], grades, labels: [2004, 1004] })
  }
}
