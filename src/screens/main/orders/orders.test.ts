/*
 * Runs two tables of cases, one for the page that a wash order opens and one for the words that a
 * refuelling order's state reads as.
 */
import { expect, test } from 'vitest'
import type { WashOrderListItem } from '@/api/washOrders'
import { refuelState } from '@/running/refuelOrder'
import { washOrderAddress } from './washOrder'

/**
 * Status 2001 is shared by the machine cases, so only the content decides between them.
 */
const inService = (item: object) => ({ orderStatus: 2001, orderContent: item })

test.each([
  [
    'a robot',
    inService({ modeId: 559, stationNum: 9998 }),
    'Autowash/pages/washA0Serve3/index?orderId=7&deviceNo=3001&modeId=559',
  ],
  ['a guided bay', inService({ stationNum: 9998 }), 'Autowash/pages/washA0Serve2/index?orderId=7&deviceNo=3001'],
  ['a gantry', inService({ skuId: '333' }), 'Order/pages/index?orderId=7'],
  ['a machine of which nothing can be read', { orderStatus: 2001, orderContent: {} }, 'Order/pages/index?orderId=7'],
  ['a complete wash', { orderStatus: 5000 }, 'Order/pages/complete/index?orderId=7'],
  ['a wash that waits for its machine', { orderStatus: 2000 }, 'Order/pages/cancel/index?orderId=7'],
])('the order of %s opens its page', (_case, order, address) => {
  // The id 7 and the number 3001 come back in the expected addresses as orderId and deviceNo.
  const known = { orderId: 7, factoryNo: '3001', ...order } as WashOrderListItem
  expect(washOrderAddress(known)).toBe(`/subPackage${address}`)
})

test.each([
  ['8', '未付款'],
  ['6', '加油完成'],
  ['99', ''],
])('a refuelling order in state %s reads "%s"', (oilStatus, text) => {
  // State 8 reads 未付款 although the names passed in say otherwise, and 99, which they lack, gives
  // an empty string.
  expect(refuelState({ oilStatus }, { 6: '加油完成', 8: '支付确认中' })).toBe(text)
})
