/*
 * Describes the kinds of orders in one table: texts, page size, where to go when the list is
 * empty, and how to load a page. Each loader calls its own service and turns the answer into Order
 * items tagged with their kind. OrderTab can therefore treat all kinds alike and needs the tag
 * only to pick a card. isUnderWay uses the same tag to decide which orders are worth reading
 * again.
 */
import { dataOf } from '@/api/answer'
import { getSysDictItemMap } from '@/api/operations'
import { getCardCouponsApi, type IProductOrderItem } from '@/api/productOrders'
import { getOrderPageApi, type IRefuelOrder } from '@/api/refuelling'
import { getOrderListApi, type WashOrderListItem } from '@/api/washOrders'
import { giftState } from '@/components/gift/giftState'
import { pages } from '@/constants/pages'
import type { PageQuery } from '@/loading/pager'
import { isRefuelling, isUnpaid, refuelState } from '@/running/refuelOrder'
import { isOver } from '@/running/washProgress'

/**
 * The kind tells which type the order has. Refuelling orders also carry their state as finished
 * text, since the names for it are loaded with the page.
 */
export type Order =
  | { kind: 'wash'; order: WashOrderListItem }
  | { kind: 'coupon' | 'gift'; order: IProductOrderItem }
  | { kind: 'halvo'; order: IRefuelOrder; state: string }

export type OrderKind = Order['kind']

/** Whether the order can still change without the driver. */
export function isUnderWay({ kind, order }: Order) {
  if (kind === 'wash') return !isOver(order)
  if (kind === 'halvo') return isRefuelling(order) || isUnpaid(order)
  // A gift counts while it waits to be collected. A coupon order is never under way.
  return kind === 'gift' && giftState(order.orderStatus, order.giftInfoVO?.collectionStatus) === 'waiting'
}

interface Kind {
  label: string
  pageSize: number
  empty: string
  start: { text: string; address: string }
  endText: string
  failure: string
  /**
   * Only the wash loader uses the phone number; the others leave the second parameter out.
   */
  load: (query: PageQuery, mobile: string) => Promise<Order[]>
}

const END = '没有更多了'

/**
 * Builds the loader for two kinds that share a service and differ only in the type they ask for
 * and the tag they set.
 */
const productOrders =
  (kind: 'coupon' | 'gift', subOrderType: '' | '7'): Kind['load'] =>
  async ({ page, pageSize }) => {
    const found = await dataOf(getCardCouponsApi({ current: page, size: pageSize, subOrderType }))
    // An empty answer becomes an empty page, not a failure.
    return (found ?? []).map(order => ({ kind, order }))
  }

/**
 * The Record type demands an entry for every kind, so a new one in Order can't be forgotten here.
 * The order of the entries is also the order of the tabs.
 */
export const orderKinds: Record<OrderKind, Kind> = {
  wash: {
    label: '洗车',
    pageSize: 20,
    empty: '还没有洗车订单',
    start: { text: '去看附近站点', address: pages.stations.queues() },
    endText: '仅展示半年内订单',
    failure: '获取订单列表失败',
    async load({ page, pageSize }, mobile) {
      const found = await dataOf(getOrderListApi({ mobile, current: page, size: pageSize }))
      return (found?.records ?? []).map(order => ({ kind: 'wash', order }))
    },
  },
  coupon: {
    label: '好礼券/卡',
    pageSize: 10,
    empty: '还没有好礼券或卡的订单',
    start: { text: '去省心购', address: pages.mall.shelf() },
    endText: END,
    failure: '获取好礼券/卡失败',
    load: productOrders('coupon', ''),
  },
  gift: {
    label: '礼品券/卡',
    pageSize: 10,
    empty: '还没有送出的礼品',
    start: { text: '去选礼物', address: pages.gifts.buy() },
    endText: END,
    failure: '获取好礼券/卡失败',
    load: productOrders('gift', '7'),
  },
  halvo: {
    label: '加油',
    pageSize: 20,
    empty: '还没有加油订单',
    start: { text: '去看加油站', address: pages.refuelling.stores() },
    endText: END,
    failure: '获取订单列表失败',
    async load({ page, pageSize }) {
      // Both requests run at the same time. The names are a help only: if they fail, the list
      // still loads without them, whereas a failed order page rejects the whole load.
      const [found, names] = await Promise.all([
        dataOf(getOrderPageApi({ pageNum: page, pageSize })),
        getSysDictItemMap({ subSystemCode: 'hv', entryCode: 'oil_status' }).catch(() => undefined),
      ])
      // The state text is made once, at loading, so it changes only when the order is read again.
      return (found?.list ?? []).map(order => ({ kind: 'halvo', order, state: refuelState(order, names) }))
    },
  },
}
