/*
 * Runs point orders through the app's own API functions against the prepared service, from refused
 * orders to one that fails after payment. A driver is bound and his session kept before the tests.
 * They share his coupons, so each test compares with a count taken at its start.
 */
import { beforeAll, expect, test } from 'vitest'
import { getUserTicketNumApi } from '@/api/coupons'
import { microGetInfoByUUIDApi } from '@/api/login'
import { createOrder, getOrderInfo } from '@/api/mall'
import { getUserVipInfo } from '@/api/member'
import { keepSession } from '@/api/session'
import { settings } from '@/constants/settings'
import { prepareService } from '../../tests/support/service'

const { turn } = prepareService()

beforeAll(async () => {
  await turn('users', 'bind', { uuid: 'phone', userId: 20001 })
  const { data } = await microGetInfoByUUIDApi({ uuid: 'phone' })
  keepSession(data ?? {})
})

const order = (skuId: number, payPoint: number, payPrice = 0) =>
  createOrder({ orderContent: [{ skuId, count: 1 }], payPoint, payPrice, payType: 1020, clientType: 3, source: 2 })
const statusOf = async (id = 0) => (await getOrderInfo({ id })).data?.orderStatus
const bubbles = async () => (await getUserVipInfo()).data?.currentPoint
const coupons = async () => (await getUserTicketNumApi({ type: 1, status: 0 })).data ?? 0

test('bubbles buy a wash at once, for the right price only', async () => {
  const before = await coupons()
  expect(await order(7101, 100)).toMatchObject({ code: 500, msg: '价格已变动，请刷新后重试' })
  expect(await order(7104, 5000)).toMatchObject({ code: 500, msg: '泡泡不足，请先去赚取泡泡' })
  const { data } = await order(7101, 200)
  // Without money to wait for, the order is paid and delivered within the request that saves it.
  expect(await statusOf(Number(data?.id))).toBe(2000)
  // Only the accepted order is charged: 1080 is left after its 200 points.
  expect([await bubbles(), await coupons()]).toEqual([1080, before + 1])
})

test('an order waits for its money; one that fails gives nothing', async () => {
  const before = await coupons()
  // This has to come before the payment, because the trouble is picked up at the moment an order
  // is paid.
  await turn('pointOrders', 'fail')
  const { data } = await order(7103, 300, 9.9)
  expect(await statusOf(Number(data?.id))).toBe(1000)
  const { prepayid } = (data?.cashPayResponse ?? {}) as { prepayid?: string }
  // Paying calls back into the order, which then ends as failed and issues no coupon.
  await fetch(`${settings.serviceOrigin}/phone/payments/${prepayid}/pay`, { method: 'POST' })
  expect([await statusOf(Number(data?.id)), await coupons()]).toEqual([7000, before])
})
