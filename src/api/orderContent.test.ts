/*
 * Checks through a whole call how the JSON text of an order becomes one item.
 */
import { expect, test } from 'vitest'
import { answerCalls } from '../../tests/support/answers'
import { getWashorderDetailAPI } from './washOrders'

// `toEqual` ignores undefined fields, so {} stands for an item without any values.
test.each([
  ['[{"skuId":333,"count":"20.00","stationNum":""}]', { skuId: '333', count: 20, stationNum: undefined }],
  ['[]', {}],
  ['{', {}],
  ['', undefined],
])('an order for %s holds %o', async (orderContent, item) => {
  answerCalls({ detail: { code: 200, data: { orderId: 7, orderContent } } })
  const { data } = await getWashorderDetailAPI({ orderId: 7 })
  expect(data?.orderContent).toEqual(item)
})
