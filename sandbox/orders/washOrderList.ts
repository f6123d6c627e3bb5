/*
 * Serves the current driver's orders page by page, newest first. Past orders and those of the
 * running service are joined, filtered by driver and cut to the requested page, and each is then
 * flattened into a list item together with its evaluation.
 */
import type { Hono } from 'hono'
import type { SentWashOrderListItem } from '../../src/api/washOrders'
import type { Users } from '../people/users'
import { answer } from '../service/envelope'
import { paidPrice, type WashOrder } from './washOrder'
import type { WashOrders } from './washOrders'

const itemOf = (order: WashOrder, evaluation: object | null): SentWashOrderListItem => ({
  orderId: order.orderId,
  orderStatus: order.status,
  orderTitle: order.request.orderTitle,
  orderContent: order.request.orderContent,
  factoryNo: order.machine.deviceNo,
  factoryName: order.machine.station.name,
  factoryAddress: order.machine.station.address,
  createDate: order.created,
  goodsSkuIds: `[${order.item.skuId}]`,
  carNo: order.request.carNo,
  payPrice: paidPrice(order),
  evaluationVO: evaluation,
})

export function addWashOrderList(
  app: Hono,
  users: Users,
  { orders, past }: WashOrders,
  evaluationOf: (orderId: number) => object | undefined,
) {
  app.post('/washorder/getPageListForThreeMonth', async context => {
    const { current, size } = await context.req.json<{ current: number; size: number }>()
    const { id } = users.current(context)
    // Past orders go first, so that reversing the joined list puts the latest added order on top.
    const mine = [...past, ...orders].filter(({ userId }) => userId === id).reverse()
    // Pages count from 1: page 2 with a size of 10 takes the entries at index 10 to 19.
    const records = mine
      .slice((current - 1) * size, current * size)
      .map(order => itemOf(order, evaluationOf(order.orderId) ?? null))
    // A page without entries is sent as null rather than an empty list, while `total` still counts
    // all of the driver's orders.
    return answer(context, { records: records.length ? records : null, total: mine.length })
  })
}
