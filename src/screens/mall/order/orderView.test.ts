/*
 * Pins down the texts and the binding rule that the order page relies on. Status and payment names
 * are checked by table, the refund note by status and amount, and the rights by small orders built
 * from a kind and a list of holders.
 */
import { expect, it } from 'vitest'
import type { ProductOrderStatus } from '@/api/mall'
import type { IProductOrderItem } from '@/api/productOrders'
import { stateName } from '@/components/order/productOrder'
import { payTypeName, refundNote, rightsOf } from './orderView'

// The cast lets a status that the type doesn't allow through the compiler, to show that it reads
// as unknown, like a missing one.
it.each<[ProductOrderStatus | undefined, string]>([
  [15, '已退款'],
  [50, '已支付'],
  [2000, '已支付'],
  [5000, '已完成'],
  [9 as 10, '未知'],
  [undefined, '未知'],
])('status %s reads %s', (status, name) => expect(stateName(status)).toBe(name))

it.each([
  [1013, '支付宝'],
  [1020, '微信支付'],
  [3006, '泡泡兑换'],
  [1026, '未知'],
])('pay type %s reads %s', (type, name) => expect(payTypeName(type)).toBe(name))

it('tells of a refund only where money went back', () => {
  const notes = ([15, 3000, 5000] as const).map(orderStatus => refundNote({ orderStatus, payPrice: 9.9 }))
  expect(notes).toEqual(['¥9.9 已退回原支付账户', '¥9.9 将退回原支付账户', undefined])
  // A refund of nothing gets no note, whatever the status.
  expect(refundNote({ orderStatus: 4000, payPrice: 0 })).toBeUndefined()
})

type Right = { id: number; mobile?: string; carNo?: string }
/**
 * The cast is needed because the order holds just the fields that rightsOf reads.
 */
const order = (kind: number, ...rights: Right[]) =>
  ({ orderStatus: 5000, equitiesChangeRecords: { equitiesId: kind }, userEquitiesVOList: rights }) as IProductOrderItem

it.each([
  ['a place without a plate keeps the others', order(5, { id: 1, carNo: '浙A1' }, { id: 2 }), '浙A1', ''],
  ['a friend shows with the phone', order(5, { id: 1, carNo: '浙A1' }, { id: 2, mobile: '138' }), '浙A1,138', ''],
  ['rights without any plate can be bound', order(3, { id: 1 }, { id: 2 }), '', '1,2'],
  ['simple rights need no plate', order(2, { id: 1 }), '', ''],
])('%s', (_, detail, holders, toBind) => expect(rightsOf(detail)).toEqual({ holders, toBind }))
