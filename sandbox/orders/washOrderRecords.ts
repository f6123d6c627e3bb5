/*
 * Turns a stored wash order into the three shapes that the service sends: a short detail, a full
 * receipt and an account entry. The receipt extends the detail with prices, extensions, pictures
 * and the list of payments. Nothing here changes the order; the time left and, for a whole wash in
 * progress, the start time are worked out at the moment of the call, so two calls can differ.
 */
import type { SentMicroOrder, SentWashOrder, SentWashReceipt } from '../../src/api/washOrders'
import { enum_micro_order_status } from '../../src/constants/orders'
import { SETTLES_ITSELF } from '../stations/partnerUsers'
import type { WashGoods } from './washGoods'
import { sellsModes } from './washModes'
import { paidPrice, type WashOrder } from './washOrder'

/** In seconds after its creation, a paid order can still start. */
const START_WINDOW = 480

/** Machines that sell whole washes count down to their start. */
function timeLeftOf({ status, created, machine, startsIn }: WashOrder) {
  // Only a paid order that hasn't begun has a countdown; in other states it is 0.
  if (status !== enum_micro_order_status.ORDER_PAYED) return 0
  if (sellsModes(machine)) return Math.ceil(startsIn)
  // An order created 100.5 seconds ago has 480 - 100 = 380 seconds left. After the window it stays
  // at 0 instead of going negative.
  return Math.max(0, START_WINDOW - Math.floor((Date.now() - created) / 1000))
}

/**
 * Rounds to whole cents, so that 0.1 + 0.2 gives 0.3 and not a long fraction. An empty list gives
 * 0.
 */
const sum = (values: number[]) => Math.round(values.reduce((total, value) => total + value, 0) * 100) / 100

/**
 * The price before discounts plus the extensions, in contrast to `paidPrice`, which starts from
 * the `payPrice` of the request.
 */
const fullPrice = ({ request, extensions }: WashOrder) =>
  sum([Number(request.price), ...extensions.map(({ price }) => price)])

/** Computed from the wash's progress, because the desk may have made the machine faster than real time. */
const startOf = ({ started, machine, status, fullSeconds, secondsLeft }: WashOrder) =>
  sellsModes(machine) && status === enum_micro_order_status.ORDER_SERVING
    ? Date.now() - (fullSeconds - secondsLeft) * 1000
    : (started ?? null)

/**
 * For a whole wash in progress the start is counted back from its progress: with 480 seconds in
 * full and 300 left, it lies 180 seconds before now. Times that aren't known yet are sent as null.
 */
export const detailOf = (order: WashOrder): SentWashOrder => ({
  orderId: order.orderId,
  orderNo: order.orderNo,
  orderStatus: order.status,
  orderTitle: order.request.orderTitle,
  orderContent: order.request.orderContent,
  createDate: order.created,
  serviceStartTime: startOf(order),
  serviceEndTime: order.ended ?? null,
  timeLeft: timeLeftOf(order),
  factoryId: order.machine.station.id,
  factoryNo: order.machine.deviceNo,
  factoryName: order.machine.station.name,
  deviceNum: order.machine.num,
  isAlarm: !!order.halted?.isAlarm,
  isEmergency: order.halted?.isEmergency ? 1 : 0,
  userId: order.userId,
})

/**
 * `priceOf` is taken out of the goods object and called on its own, so it must not depend on
 * `this`.
 */
export function receiptOf(order: WashOrder, { priceOf }: WashGoods): SentWashReceipt {
  const { request, machine, extensions, created } = order
  const { cashPayCommand, cardPayCommand, ticketPayCommand, pointPayCommand, activityPayCommandList } = request
  const commands = [
    cashPayCommand,
    cardPayCommand,
    ticketPayCommand,
    pointPayCommand,
    ...activityPayCommandList.filter(({ price }) => Number(price) > 0),
  ]
  // The start and end times have to follow the spread of `detailOf`, because they replace its
  // values with the recorded ones, undefined where nothing was recorded. In the payment list,
  // absent commands are dropped and the others carry the order's creation time, while each
  // extension keeps its own time.
  return {
    orderBaseInfo: {
      ...detailOf(order),
      serviceStartTime: order.started,
      serviceEndTime: order.ended,
      factoryAddress: machine.station.address,
      price: fullPrice(order),
      payPrice: paidPrice(order),
      thirdPayType: machine.isSettledByPartner ? SETTLES_ITSELF : null,
      a0price: priceOf(machine, Number(order.item.count), order.item.skuId),
      orderRenewal: extensions.length > 0,
      orderRenewalTime: sum(extensions.map(({ minutes }) => minutes)),
      orderRenewalPrice: sum(extensions.map(({ price }) => price)),
      washCarBeforePic: order.started ? 'wash/photos/before.svg' : undefined,
      washCarAfterPic: order.ended ? 'wash/photos/after.svg' : undefined,
    },
    orderPayDetailVOList: [
      ...commands.flatMap(command =>
        command ? [{ payType: command.type, discountPrice: Number(command.price), createTime: created }] : [],
      ),
      ...extensions.map(({ payType, price, time }) => ({ payType, discountPrice: price, createTime: time })),
    ],
  }
}

export const accountOf = (order: WashOrder): SentMicroOrder => ({
  orderId: order.orderId,
  orderNo: order.orderNo,
  orderTitle: order.request.orderTitle,
  factoryNo: order.machine.deviceNo,
  factoryId: order.machine.station.id,
  price: fullPrice(order),
  payPrice: paidPrice(order),
  orderDetailsVO: { content: order.request.orderContent, createTime: order.created },
})
