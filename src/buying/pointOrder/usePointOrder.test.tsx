/*
 * Runs `usePointOrder` in a small shop against a mocked service and fake time, from the tap on the
 * button to the delivery or the dialog that ends the purchase. Each test scripts the service's
 * answers, taps, lets seconds pass and then compares the recorded calls with `onDelivered` and the
 * last dialog. Orders paid with money, orders paid only with points, lost answers and refused
 * input are covered. The tests share one subject, one spy and the phone's storage, so they depend
 * on the resets between them.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { modelRegistry } from '@/models/modelRegistry'
import { createApp } from '@/models/storeFactory'
import { dialogs } from '@/platform/dialogs'
import { native } from '@/platform/native'
import { setStorage, storedKeys } from '@/platform/storage'
import { answerCalls } from '../../../tests/support/answers'
import { PurchaseWatch } from '../payment/PurchaseWatch'
import { purchases } from '../payment/purchases'
import type { PointPurchase } from './pointOrder'
import { usePointOrder } from './usePointOrder'

beforeEach(() => {
  vi.useFakeTimers()
  setStorage('w_userid', 20001)
  const { dispatch } = createApp({ models: modelRegistry })
  dispatch({ type: 'userModel/updateUserInfo', payload: { userInfo: { userId: 20001 } } })
})
afterEach(() => {
  cleanup()
  // `true` replaces the whole state. Merging an empty object would keep an open order, and as each
  // test uses the subject 'coupons', the next one could not buy.
  purchases.setState({}, true)
  localStorage.clear()
  vi.useRealTimers()
  dialogs.setState({ modals: [], toast: undefined })
})

/**
 * Shared by all tests and not cleared in `afterEach`, so a test that counts deliveries has to
 * clear it first.
 */
const onDelivered = vi.fn()

function Shop(purchase: PointPurchase) {
  const { buy, sheet } = usePointOrder({ subject: 'coupons', onDelivered })
  return (
    <>
      <button type="button" onClick={() => buy(purchase)}>
        购买
      </button>
      {sheet}
      <PurchaseWatch />
    </>
  )
}

/**
 * Goes second by second, so that React can render and run its effects before the next timers fire.
 * One long jump would skip these renders.
 */
async function pass(seconds: number) {
  for (let second = 0; second < seconds; second++) await act(() => vi.advanceTimersByTimeAsync(1000))
}
const tap = (name: string) => fireEvent.click(screen.getByText(name))
/**
 * Undefined if no dialog was opened, which is what the cases without `text` expect.
 */
const said = () => dialogs.getState().modals.at(-1)?.content

/** The service answers with these statuses in turn and repeats the last one. Undefined: an answer without an order. */
function serve(statuses: (number | string | undefined)[], cashPayResponse?: object) {
  // Shifts the array it was given, so a caller passes a copy if others use the list, too. [1000,
  // 50] answers 1000 once and then 50 for good.
  const next = () => (statuses.length > 1 ? statuses.shift() : statuses[0])
  return answerCalls({
    vipInfo: { code: 200, data: { currentPoint: 1200 } },
    save: { code: 200, data: { id: 9, cashPayResponse } },
    get: () => {
      const orderStatus = next()
      return { code: 200, data: orderStatus ? { id: 9, orderStatus } : null }
    },
  })
}

const goods = [{ skuId: 6, count: 1 }]

// An answer without an order, as in the first case, must not end the purchase: it goes on to 2000
// and is delivered once.
it.each<{ statuses: (number | undefined)[]; text?: string; delivered: number }>([
  { statuses: [10, undefined, 1000, 2000], delivered: 1 },
  { statuses: [1000, 5000], delivered: 1 },
  { statuses: [1000, 3000], delivered: 0, text: '订单异常，请联系客服\n订单号码：9' },
  { statuses: [70], delivered: 0, text: '券包发放失败，请联系客服\n订单号码：9' },
])('follows a paid order over $statuses to its end', async ({ statuses, text, delivered }) => {
  vi.spyOn(native.wechat, 'pay').mockResolvedValue(undefined)
  onDelivered.mockClear()
  const calls = serve([...statuses], { prepayid: 'p' })
  render(<Shop goods={goods} cash={9.9} point={30} />)
  tap('购买')
  tap('微信支付')
  // This impatient second tap must not buy again. The comparison with a list of one order below
  // fails if it does.
  tap('购买')
  await pass(6)
  const orders = calls.filter(({ path }) => path === 'save')
  expect(orders).toMatchObject([{ payPrice: 9.9, payPoint: 30, payType: 1020, source: 2, orderContent: goods }])
  expect([onDelivered.mock.calls.length, said()]).toEqual([delivered, text])
})

it('asks for no wallet where only points are paid', async () => {
  onDelivered.mockClear()
  const calls = serve([1000, 50])
  render(<Shop goods={goods} cash={0} point={200} />)
  tap('购买')
  await pass(3)
  // The balance is read before the order is saved, because it can't be told afterwards what the
  // member had. The second `get` brings the end, and no third one follows.
  expect(calls.map(({ path }) => path)).toEqual(['vipInfo', 'save', 'get', 'get'])
  expect(onDelivered).toHaveBeenCalledOnce()
})

const OFFLINE = '网络异常，请重试'

// The order costs 200 of 1200 points, so a balance of 1000 proves that it was taken, and 1200 that
// it wasn't. An answer with `data: null` counts as lost, too. The last case needs 21 seconds, as
// `spendingFor` leaves the question open for 20 while the points are still there.
it.each<{ left: number; became?: number; text?: string; after: number; save?: object }>([
  { left: 1000, became: 2000, after: 3 },
  { left: 1000, became: 2000, after: 3, save: { code: 200, data: null } },
  { left: 1000, became: 7000, text: '券包发放失败，请联系客服\n订单号码：9', after: 3 },
  { left: 1200, text: OFFLINE, after: 21 },
])('after a lost answer $left bubbles tell whether the order was taken ($became)', async screen => {
  const { left, became, text, after, save } = screen
  onDelivered.mockClear()
  // The first read takes 1200 from the list, and later ones find it empty and get `left`.
  const bubbles = [1200]
  // Order 8 is an older purchase. Taking it for the lost one would report a delivery where the
  // points were never spent.
  const orders = [
    { id: 9, orderStatus: became },
    { id: 8, orderStatus: 5000 },
  ]
  const calls = answerCalls({
    ...(save && { save }),
    vipInfo: () => ({ code: 200, data: { currentPoint: bubbles.pop() ?? left } }),
    listProductOrderToC: ({ orderStatus: asked }: { orderStatus: string }) => ({
      code: 200,
      data: orders.filter(({ orderStatus }) => asked.split(',').includes(`${orderStatus}`)).slice(0, 1),
    }),
    get: ({ id }: { id: string }) => ({ code: 200, data: orders.find(order => `${order.id}` === id) }),
  })
  render(<Shop goods={goods} cash={0} point={200} />)
  tap('购买')
  await pass(after)
  expect(calls.filter(({ path }) => path === 'save')).toHaveLength(1)
  expect([onDelivered.mock.calls.length, said()]).toEqual([text ? 0 : 1, text])
  // A key left behind would make a later start look for this order again.
  expect(storedKeys('Q_CWApp_Spending')).toEqual([])
})

it('takes up an exchange whose answer a new start of the page has lost', async () => {
  onDelivered.mockClear()
  const bubbles = [1200]
  const calls = answerCalls({
    vipInfo: () => ({ code: 200, data: { currentPoint: bubbles.pop() ?? 1000 } }),
    // Never settles, so the page goes away while the order is still without an answer.
    save: () => new Promise(() => {}),
    listProductOrderToC: { code: 200, data: [{ id: 9 }] },
    get: { code: 200, data: { id: 9, orderStatus: 2000 } },
  })
  render(<Shop goods={goods} cash={0} point={200} />)
  tap('购买')
  await pass(1)
  cleanup()
  // Together with `cleanup`, this imitates a reload: the state in memory is gone, but the storage
  // stays. The second shop is never tapped and must still deliver, with one `save` in all.
  purchases.setState({}, true)
  render(<Shop goods={goods} cash={0} point={200} />)
  await pass(3)
  expect([onDelivered.mock.calls.length, calls.filter(({ path }) => path === 'save').length]).toEqual([1, 1])
})

// Without a balance from before the order, a lost answer could not be settled by comparing, so
// `save` must not be called.
it('spends no bubbles of a member whose balance nobody knows', async () => {
  const calls = answerCalls({ vipInfo: { code: 200, data: { currentPoint: null } } })
  render(<Shop goods={goods} cash={0} point={200} />)
  tap('购买')
  await pass(3)
  expect([calls.some(({ path }) => path === 'save'), said()]).toEqual([false, OFFLINE])
})

// The first purchase has no price, and the second has a price but goods without `skuId`.
// `pointOrderOf` returns undefined for both.
it.each([{ goods }, { goods: [{ count: 1 }], cash: 5 }])(
  'orders nothing without its price and its number: %o',
  async purchase => {
    const calls = serve([2000])
    render(<Shop {...purchase} />)
    tap('购买')
    // Only the purchase with a price gets as far as the choice of a wallet; looking for that
    // button in the other case would throw.
    if (purchase.cash) tap('支付宝支付')
    await pass(2)
    expect(calls).toEqual([])
  },
)
