/*
 * Takes the mall's point orders from the price check through payment to delivery or refund, and
 * answers the app's queries about them. Saving an order checks it first; one without money is paid
 * at once, and the others wait for the payment to call back. Paying takes the points and then
 * delivers, unless the desk has asked for trouble. The clock brings the later states. All orders
 * sit in one array, which is shared with the desk panel and the sample orders.
 */
import type { Context, Hono } from 'hono'
import type { GiftOrderCommand } from '../../src/api/gifts'
import type { CreatedOrder, IPointOrderCommand, SentPointOrder } from '../../src/api/mall'
import type { SentProductOrder } from '../../src/api/productOrders'
import { enum_product_status, enum_mall_order_status as Status } from '../../src/constants/mall'
import { enum_pay_type_new } from '../../src/constants/payment'
import { chinaTime } from '../../src/utils/dates'
import type { Desk } from '../desk/desk'
import type { Payments } from '../orders/payments'
import type { Users } from '../people/users'
import type { Clock } from '../service/clock'
import { answer, Refusal } from '../service/envelope'
import { addPointOrdersPanel, type Trouble } from './pointOrdersPanel'
import type { Products } from './products'
import { wrapGift } from './wrapGift'

/**
 * The command stays as the app sent it. Names, pictures and contents are looked up in the stock by
 * skuId at each read.
 */
export interface PointOrder {
  id: number
  userId: number
  command: IPointOrderCommand & Partial<GiftOrderCommand>
  /**
   * A new order goes from create to paid and received. Its other ends are receiveFailed, or
   * refunded, mostly by way of waitRefund.
   */
  status: number
  created: number
  /** Whoever delivers the order fills this in. */
  delivered: Pick<SentProductOrder, 'userEquitiesVOList' | 'equitiesChangeRecords' | 'giftInfoVO'>
}

interface Parts {
  users: Users
  products: Products
  payments: Payments
  clock: Clock
  pointsOf: (userId: number) => { current: number }
  levelOf: (userId: number) => number
}

const SECONDS = { toReceive: 3, toRefund: 6 }
const GIFT = '7'

/**
 * Money is compared in whole cents, since sums of fractions drift: 0.1 * 3 is not exactly 0.3.
 * 19.9 becomes 1990, and a missing amount counts as 0.
 */
const cents = (yuan: unknown) => Math.round(Number(yuan ?? 0) * 100)

export function addPointOrders(app: Hono, desk: Desk, parts: Parts) {
  const { users, products, payments, clock, pointsOf, levelOf } = parts
  const orders: PointOrder[] = []
  /** Set at the desk for the next order that is paid. */
  let trouble: Trouble | undefined

  // Throws for a product that isn't in the stock, so callers can rely on complete lines. It needs
  // just the command, because check runs before there is an order.
  const linesOf = ({ command }: Pick<PointOrder, 'command'>) =>
    command.orderContent.map(({ skuId, count }) => {
      const found = products.find(skuId)
      if (!found) throw new Refusal('商品不存在')
      return { ...found, count }
    })

  function check(userId: number, command: IPointOrderCommand) {
    let cash = 0
    let point = 0
    for (const { product, count } of linesOf({ command })) {
      // A product without an end time never runs out.
      const isOver = !!product.limitEndTime && chinaTime(product.limitEndTime) < Date.now()
      if (product.status !== enum_product_status.on || isOver) throw new Refusal(`“${product.productName}”已下架`)
      // The limit is text, '5' for package 9106, and a product without one is open from level 0.
      if (levelOf(userId) < Number(product.limitLevel ?? 0)) throw new Refusal('您的会员等级还不能购买该商品')
      cash += cents(product.cash) * count
      point += product.point * count
    }
    // Both sums must match the present prices exactly: two of 9105 cost 13.2 yuan and 200 points.
    // A price changed since the app loaded it is therefore refused here.
    if (cash !== cents(command.payPrice) || point !== command.payPoint) throw new Refusal('价格已变动，请刷新后重试')
    if (point > pointsOf(userId).current) throw new Refusal('泡泡不足，请先去赚取泡泡')
  }

  /** False when the driver gets the money back. */
  function pay(order: PointOrder) {
    // Only an order still in create goes on, so a repeated payment can't take the points twice.
    if (order.status !== Status.create) return false
    const points = pointsOf(order.userId)
    // Saving checks the points but doesn't reserve them. With 250 points, two open orders of 200
    // both pass the check, and the second one to be paid ends here.
    if (points.current < order.command.payPoint) {
      order.status = Status.refunded
      return false
    }
    points.current -= order.command.payPoint
    const failure = trouble
    // The trouble is used up by this order, so the next one is delivered as usual.
    trouble = undefined
    if (failure === 'undelivered') order.status = Status.receiveFailed
    else if (failure === 'refunded') giveBack(order)
    else deliver(order)
  }

  // Hands out the goods through the callback that each product was added with. A gift order
  // doesn't come here from deliver, but give is also returned, so other code can call it.
  function give(order: PointOrder) {
    for (const line of linesOf(order)) line.deliver(order, line.count)
  }

  function deliver(order: PointOrder) {
    order.status = Status.paid
    if (order.command.giftInfoCommand) order.delivered.giftInfoVO = wrapGift(order, linesOf(order), users)
    else give(order)
    clock.waiting.after(SECONDS.toReceive, () => {
      order.status = Status.received
    })
  }

  // Points and money go back together after 6 seconds, and until then the order shows waitRefund.
  function giveBack(order: PointOrder) {
    order.status = Status.waitRefund
    clock.waiting.after(SECONDS.toRefund, () => {
      order.status = Status.refunded
      pointsOf(order.userId).current += order.command.payPoint
      payments.refund(order.id)
    })
  }

  async function create(context: Context) {
    const { id: userId } = users.driver(context)
    const command = await context.req.json<PointOrder['command']>()
    check(userId, command)
    // The id follows from the length of the array, so orders must not be removed from it, or an id
    // would be used twice. The sample orders count in the same way.
    const id = 510_000_001 + orders.length
    const order: PointOrder = { id, userId, command, status: Status.create, created: Date.now(), delivered: {} }
    orders.push(order)
    if (!command.payPrice) {
      pay(order)
      return answer(context, { id } satisfies CreatedOrder)
    }
    // The payment is opened under the order's id, because giveBack later asks for the refund by
    // that id.
    const cashPayResponse = payments.open({
      orderId: id,
      amount: command.payPrice,
      title: nameOf(order),
      type: command.payType,
      onPaid: () => pay(order),
    })
    return answer(context, { id, cashPayResponse } satisfies CreatedOrder)
  }
  app.post('/point/pointOrder/v2/save', create)
  app.post('/point/pointOrder/v3/save', create)

  const nameOf = (order: PointOrder) =>
    order.command.giftInfoCommand ? '礼品卡' : linesOf(order)[0].product.productName

  const isOwn = (context: Context, { userId }: PointOrder) => userId === users.current(context).id
  function own(context: Context, id: unknown) {
    // The id may come as text from the query, while the order holds a number, so both are compared
    // as text.
    const order = orders.find(known => String(known.id) === String(id))
    if (!order || !isOwn(context, order)) throw new Refusal('订单不存在')
    return order
  }

  // Pieces of the same name become one row: two packs of 9101 hold three equal coupons each and
  // give productNum 6. Spreading delivered also reads the getter from showPlaces, so the places
  // are as they are at this request.
  const recordOf = (order: PointOrder): SentProductOrder => {
    const lines = linesOf(order)
    return {
      id: order.id,
      orderStatus: order.status,
      payType: order.command.payPrice ? order.command.payType : enum_pay_type_new.point,
      payPrice: order.command.payPrice,
      createTime: order.created,
      productName: nameOf(order),
      productPic: lines[0].product.pictureUrl,
      productDetails: lines.flatMap(({ contents, count }) =>
        [...new Set(contents)].map(productName => ({
          productName,
          productNum: contents.filter(name => name === productName).length * count,
        })),
      ),
      ...order.delivered,
    }
  }

  app.get('/point/pointOrder/get', context => {
    const { id, status, delivered } = own(context, context.req.query('id'))
    // Stays null while the order shows no places, as before delivery or for a coupon package.
    const userEquities =
      delivered.userEquitiesVOList?.flatMap(right => (right ? { userEquitiesId: right.id } : [])) ?? null
    return answer(context, { id, orderStatus: status, userEquities } satisfies SentPointOrder)
  })

  app.get('/point/pointOrder/getPointOrderDetailInfoVO', context =>
    answer(context, recordOf(own(context, context.req.query('orderId')))),
  )

  app.get('/point/pointOrder/listProductOrderToC', context => {
    const { current = '1', size = '10', orderStatus = '', subOrderType = '' } = context.req.query()
    // Page 2 with size 10 ends at 20, so the slice takes positions 10 to 19 of the list, newest
    // first.
    const end = Number(current) * Number(size)
    // The wanted statuses come as one text with commas. Gift orders appear only when subOrderType
    // is '7', and the others only when it isn't.
    const mine = orders
      .filter(order => isOwn(context, order) && orderStatus.split(',').includes(String(order.status)))
      .filter(({ command }) => !!command.giftInfoCommand === (subOrderType === GIFT))
      .toReversed()
    return answer(context, mine.slice(end - Number(size), end).map(recordOf))
  })

  // Just one trouble is kept, so a second choice before the next payment replaces the first.
  const fail = (failure: Trouble) => {
    trouble = failure
  }
  addPointOrdersPanel(desk, { orders, nameOf, fail })
  return { orders, own, give }
}

export type PointOrders = ReturnType<typeof addPointOrders>
