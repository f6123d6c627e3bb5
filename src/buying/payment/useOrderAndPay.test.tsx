/*
 * Plays whole purchases on a test screen whose wallet and service answers are scripted. A test
 * opens the screen with a wallet and a list of answers, taps, lets the faked time pass, and then
 * counts the calls and reads the button's state and the dialogs. Mocks that create or look for
 * orders have to be set before the tap that uses them. The store in `purchases` is shared by the
 * screens, which is why an order outlives the one that sold it.
 */
import { act } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { dialogs } from '@/platform/dialogs'
import { NOT_AVAILABLE } from '@/platform/native'
import {
  type Answer,
  CANCELLED,
  DENIED,
  ERROR,
  forever,
  leaveApp,
  offline,
  openScreen,
  pass,
  preparePurchases,
  read,
  type Screen,
} from '../../../tests/support/buyingScreen'
import type { Purchase } from './purchase'
import { orderOf, purchases, recallPurchases, release } from './purchases'
import { paidWithOrder, type WayToPay } from './waysToPay'

preparePurchases()

it('buys once however often the button is tapped, until the order has come to its end', async () => {
  // The two 'waiting' answers keep the order open while the third tap arrives; the first two come
  // before any time has passed.
  const { result, pay, create, end, tap } = openScreen(async () => {}, ['waiting', 'waiting', 'end'])
  tap()
  tap()
  await pass(1)
  tap()
  expect(result.current.busy).toBe(true)
  await pass(6)
  expect([create, pay, end].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1])
  expect(result.current.busy).toBe(false)
})

// `sdk` is what the wallet rejects with; without it the payment resolves. A row without `text`
// expects that the driver reads nothing. Where the driver cancels or there is no wallet, the
// scripted 'end' must not be reached, or `end` would be counted. After an error the order is
// 'doubtful', and `judge` lets 'unpaid' pass until 45 seconds are over: money heard of within 34
// still ends well, while 49 seconds of 'unpaid' give the order up.
it.each<{
  ending: string
  sdk?: object
  answers: Answer[]
  after: number
  ends?: boolean
  abandoned?: boolean
  text?: string
}>([
  { ending: 'the driver cancels', sdk: CANCELLED, answers: ['end'], after: 1, abandoned: true },
  {
    ending: 'there is no wallet',
    sdk: new Error(NOT_AVAILABLE),
    answers: ['end'],
    after: 1,
    abandoned: true,
    text: '此设备无法使用该支付方式',
  },
  { ending: 'the payment fails', sdk: ERROR, answers: ['unpaid'], after: 49, abandoned: true, text: DENIED },
  {
    ending: 'a wallet reports an error for a paid order',
    sdk: ERROR,
    answers: ['waiting', 'end'],
    after: 4,
    ends: true,
  },
  {
    ending: 'it does so half a minute before the service hears of the money',
    sdk: ERROR,
    answers: [...Array<Answer>(10).fill('unpaid'), 'end'],
    after: 34,
    ends: true,
  },
  { ending: 'it does so while the service is silent', sdk: ERROR, answers: [undefined, 'end'], after: 4, ends: true },
  { ending: 'the service hears of the money late', answers: ['unpaid', 'unpaid', 'end'], after: 7, ends: true },
  {
    ending: 'the service never hears of it',
    answers: ['unpaid'],
    after: 60,
    text: expect.stringContaining('无需重复支付'),
  },
])('frees the button when $ending', async ({ sdk, answers, after, ends, abandoned, text }) => {
  const { result, end, abandon, tap } = openScreen(() => (sdk ? Promise.reject(sdk) : Promise.resolve()), answers)
  tap()
  await pass(after)
  expect(result.current.busy).toBe(false)
  // No row expects both: an order that was served must not be cancelled, and one given up must not
  // be delivered. Money that is merely late leads to neither, since the app goes on following it.
  expect([end, abandon].map(({ mock }) => mock.calls.length)).toEqual([ends ? 1 : 0, abandoned ? 1 : 0])
  expect(read()).toEqual(text)
})

it.each<{ what: string; answers: Answer[]; ends: number; text?: string }>([
  { what: 'paid', answers: ['waiting', 'end'], ends: 1 },
  { what: 'paid, which the service hears of later,', answers: ['unpaid', 'unpaid', 'end'], ends: 1 },
  { what: 'not paid', answers: ['unpaid'], ends: 0, text: DENIED },
])('asks the service when the driver has $what and comes back without a word of the wallet', async screen => {
  const { result, end, ask, tap } = openScreen(forever, screen.answers)
  tap()
  await pass(1)
  leaveApp(true)
  await pass(60)
  // While the driver is away with the wallet open, the service isn't asked, however long that
  // takes.
  expect([ask.mock.calls.length, result.current.busy]).toEqual([0, true])
  leaveApp(false)
  // The 45 seconds have to count from the return. Counted from the tap, 61 seconds earlier, the
  // first 'unpaid' would already end a doubtful order, and the row with the late payment would
  // never get to its 'end'.
  await pass(49)
  expect([result.current.busy, end.mock.calls.length, read()]).toEqual([false, screen.ends, screen.text])
})

it('ends a purchase once when the wallet answers after the service', async () => {
  let answer = () => {}
  const wallet = new Promise<void>(resolve => {
    // Keeps the promise's resolver, so that the test decides when the wallet answers.
    answer = resolve
  })
  const { result, end, tap } = openScreen(() => wallet)
  tap()
  await pass(1)
  leaveApp(true)
  leaveApp(false)
  await pass(1)
  // The service has already ended the purchase here, so this answer must neither deliver again nor
  // open a message.
  answer()
  await pass(5)
  expect([end.mock.calls.length, result.current.busy, read()]).toEqual([1, false, undefined])
})

it('keeps asking for a password while the driver looks it up in another app', async () => {
  const { result, create, ask, abandon } = openScreen(forever, ['unpaid'])
  const askPassword: WayToPay = forever as never
  // With this flag no other app has been opened for the payment, so leaving and returning says
  // nothing about it. Without it, the return would start the questions, as in the tests above, and
  // the 'unpaid' answers would end the purchase.
  askPassword.asksHere = true
  act(() => void result.current.buy(create, askPassword))
  await pass(1)
  leaveApp(true)
  leaveApp(false)
  await pass(60)
  expect([ask, abandon].map(({ mock }) => mock.calls.length)).toEqual([0, 0])
  expect(result.current.note).toBeUndefined()
})

it.each<{ moment: string; wallet: () => Promise<void>; answers: Answer[]; ends: number; text?: string }>([
  { moment: 'while the wallet was open', wallet: forever, answers: ['unpaid'], ends: 0, text: DENIED },
  { moment: 'before the notice of the payment', wallet: async () => {}, answers: ['unpaid', 'unpaid', 'end'], ends: 1 },
])('goes on with the same order when the page was loaded anew $moment', async ({ wallet, answers, ends, text }) => {
  const before = openScreen(wallet, ['unpaid'])
  before.tap()
  await pass(1)
  before.close()
  // as a phone does that starts the app anew
  purchases.setState({}, true)
  // With the store emptied, only the copy that `setStage` wrote to storage is left. An order whose
  // wallet was open comes back as 'doubtful' with a new `since`, so 'unpaid' ends it after 45
  // seconds; one already 'sent' stays so and waits for its money.
  recallPurchases()
  const { result, create, end, tap } = openScreen(wallet, answers)
  tap()
  // The tap finds the recalled order and creates none.
  expect([result.current.busy, create.mock.calls.length]).toEqual([true, 0])
  await pass(49)
  expect([result.current.busy, end.mock.calls.length, read()]).toEqual([false, ends, text])
  // Nothing may stay behind in the store that would block the next screen.
  expect(openScreen(wallet).result.current.busy).toBe(false)
})

it('asks no money for what is free', async () => {
  const { result, pay, create, end } = openScreen(async () => {})
  // `buy` is called directly, because `tap` would pay with the screen's own wallet.
  await act(() => result.current.buy(create, paidWithOrder))
  await pass(1)
  expect(pay).not.toHaveBeenCalled()
  expect(end).toHaveBeenCalledOnce()
})

it('sells once to an impatient driver whose first tap has already bought, and again two seconds later', async () => {
  const { result, create } = openScreen(async () => {})
  async function tap() {
    await act(() => result.current.buy(create, paidWithOrder))
    await act(() => vi.advanceTimersByTimeAsync(300))
  }
  // Six taps of 300 milliseconds make 1.8 seconds. The button is free by then, so it isn't `busy`
  // that holds the later taps back. One more second makes 2.8, and the next tap buys again.
  for (let taps = 0; taps < 6; taps++) await tap()
  expect([create.mock.calls.length, result.current.busy]).toEqual([1, false])
  await pass(1)
  await tap()
  expect(create).toHaveBeenCalledTimes(2)
})

it.each([
  { order: 'one that was paid by wallet', begin: ({ tap }: Screen) => tap(), says: true },
  {
    order: 'a free one',
    begin: ({ result, create }: Screen) => result.current.buy(create, paidWithOrder),
    says: false,
  },
  { order: 'one from another phone', begin: ({ result }: Screen) => result.current.resume(7), says: false },
])('speaks of money that has come only where some was paid: $order', async ({ begin, says }) => {
  const screen = openScreen(async () => {}, ['waiting'])
  act(() => void begin(screen))
  await pass(1)
  const [overlay] = dialogs.getState().overlays
  expect([overlay?.text, overlay?.detail?.includes('已收到付款')]).toEqual(['洗车机启动中', says])
})

it('takes an order up again with the time since it is paid', async () => {
  const { result, ask, tap } = openScreen(async () => {}, ['waiting'])
  tap()
  await pass(1)
  const paid = orderOf('wash') as Purchase
  // Moves the order from `wash` to its background key, from which `resume` has to fetch it.
  act(() => release('wash', paid))
  await pass(30)
  act(() => void result.current.resume(7))
  await pass(1)
  // `judgePaid` sets `paidSince` only if there is none, so an order built anew would show a time
  // some 30 seconds later.
  expect(ask.mock.lastCall?.[0].paidSince).toBe(paid.paidSince)
  // Ended purchases leave their key with an undefined value, hence the filter. A second entry
  // would mean that the order is still followed in the background, too.
  expect(Object.values(purchases.getState()).filter(Boolean)).toHaveLength(1)
})

it('says why an order is refused', async () => {
  const findLost = vi.fn()
  const { result, create, pay, tap } = openScreen(async () => {}, [], { findLost })
  // A refusal is an answer, unlike a rejected call: it is certain that no order exists, so there
  // is none to look for.
  create.mockResolvedValue({ code: 500, msg: '优惠券已被使用', data: null } as never)
  tap()
  await pass(1)
  expect(read()).toBe('优惠券已被使用')
  expect(result.current.busy).toBe(false)
  for (const call of [pay, findLost]) expect(call).not.toHaveBeenCalled()
})

it.each([
  { found: { orderId: 7, isPaid: true }, busy: true, abandoned: 0 },
  { found: { orderId: 7, isPaid: false }, busy: false, abandoned: 1, text: '网络异常，请重试' },
  { found: undefined, busy: false, abandoned: 0, text: '网络异常，请重试' },
  { found: undefined, busy: false, abandoned: 0, failure: '系统繁忙', text: '系统繁忙', note: '正在连接洗车机' },
])('looks for the order whose answer was lost, and finds $found', async screen => {
  const { found, busy, abandoned, text, failure = offline, note = '网络不稳定，正在连接洗车机' } = screen
  // The first search fails and is repeated after 3 seconds. So at 2 seconds only the note is
  // there, and at 5 the result is known.
  const findLost = vi.fn().mockRejectedValueOnce(offline).mockResolvedValue(found)
  const { result, create, abandon, tap } = openScreen(async () => {}, ['waiting'], { findLost })
  create.mockRejectedValue(failure)
  tap()
  await pass(2)
  expect([result.current.note, dialogs.getState().modals]).toEqual([note, []])
  await pass(3)
  expect([result.current.busy, abandon.mock.calls.length]).toEqual([busy, abandoned])
  // A paid order that was found opens no message, so its `text` is undefined.
  expect(dialogs.getState().modals.at(-1)?.content).toBe(text)
})

it('creates no second order while nobody knows what became of the first', async () => {
  const findLost = vi.fn().mockRejectedValue(offline)
  const { result, create, tap } = openScreen(async () => {}, ['waiting'], { findLost })
  create.mockRejectedValue(offline)
  tap()
  // `search` tries every 3 seconds and stops with the try at 21, the first one past its 20
  // seconds. No try got an answer, so `isOpen()` stays true, and the next tap has to look again
  // before it may create an order.
  await pass(25)
  expect([result.current.busy, read()]).toEqual([false, '网络异常，请重试'])
  findLost.mockResolvedValue({ orderId: 7, isPaid: true })
  tap()
  await pass(1)
  expect([create.mock.calls.length, result.current.busy]).toEqual([1, true])
})

it('asks on in the background once the driver was told that it takes longer, and sells nothing meanwhile', async () => {
  // Enough 'unpaid' answers to last beyond the 45 seconds, so that 'end' arrives only after the
  // driver was told.
  const answers = [...Array<Answer>(25).fill('unpaid'), 'end' as const]
  const onLate = vi.fn()
  const { result, create, end, tap } = openScreen(async () => {}, answers, { onLate })
  tap()
  await pass(1)
  expect(dialogs.getState().overlays).toMatchObject([{ text: '正在确认支付结果...', detail: undefined }])
  await pass(49)
  // The button no longer shows that it is working, but `isPending` still keeps it from selling.
  expect([onLate.mock.calls.length, result.current.busy, result.current.isPending]).toEqual([1, false, true])
  expect(result.current.note).toBeUndefined()
  tap()
  await pass(30)
  expect([create.mock.calls.length, end.mock.calls.length, result.current.isPending]).toEqual([1, 1, false])
})
