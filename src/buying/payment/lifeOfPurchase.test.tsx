/*
 * Plays whole purchases through with a mocked service and wallet, and checks what the driver sees
 * and which orders the app still follows. The first table tells one story per row and compares the
 * end with `becomes`. The later tests look at the dialogs: who hears of an order, on which page,
 * and what is left of that after a reload or a new start. Answers are held back with `later()`
 * where the order of two events matters, and `pass` lets the given number of seconds go by.
 */
import { act, cleanup, render } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { answerModal, connectDialogs, dialogs } from '@/platform/dialogs'
import { setStorage } from '@/platform/storage'
import {
  type Answer,
  CANCELLED,
  comeBack,
  cover,
  created,
  DENIED,
  ERROR,
  forever,
  later,
  leaveApp,
  type Options,
  offline,
  openScreen,
  openSlowScreen,
  pass,
  preparePurchases,
  read,
  type Screen,
  said,
} from '../../../tests/support/buyingScreen'
import { PurchaseWatch } from './PurchaseWatch'
import type { Ended, Purchase, PurchaseKind, Said } from './purchase'
import { followed, isGivenUp, isOwn, orderOf, purchases, recallPurchases, release } from './purchases'
import { purchaseTexts } from './purchaseTexts'

preparePurchases()

/**
 * A field that `becomes` leaves out isn't checked, but one that is given as undefined is: `says:
 * undefined` demands that no dialog is open.
 */
interface Life {
  what: string
  answers?: Answer[]
  more?: Partial<Options>
  live: (screen: ReturnType<typeof openSlowScreen>) => Promise<unknown>
  becomes: {
    /** The order that the screen shows. */
    orderId?: number
    busy?: boolean
    orders?: number
    ends?: number
    /**
     * The ids from all calls of `abandon` in one list: [7] is one call for order 7, and [] means
     * that no order was cancelled at the service.
     */
    abandoned?: number[]
    isGivenUp?: boolean
    isFollowed?: boolean
    asks?: number
    says?: string
  }
}

/**
 * The cast lets a row name just the part of the kind in which it differs.
 */
const HOLDS_NOTHING = { kind: { abandon: undefined } as unknown as PurchaseKind }
/**
 * Orders of this kind note 5 minutes as `before`. PurchaseWatch then compares with that time, and
 * it reports the end even on the page that shows the order.
 */
const MORE_TIME = { kind: { count: async () => ({ minutes: 5 }), abandon: undefined } as unknown as PurchaseKind }
const { begun, late, lateWay, notStarted, way } = purchaseTexts.wash

it.each<Life>([
  {
    what: 'opens no wallet once the driver has left the page',
    // The service creates order 7 while another page already lies over the screen. Nobody would
    // pay for it there, so it has to be cancelled at once.
    async live({ order, create }) {
      const reply = later()
      create.mockReturnValueOnce(reply.promise)
      await order()
      cover()
      reply.answer(created)
      await pass(1)
    },
    becomes: { busy: false, abandoned: [7] },
  },
  {
    what: 'explains no refusal to a driver who has gone on',
    async live({ tap, create }) {
      const reply = later()
      create.mockReturnValueOnce(reply.promise)
      tap()
      cover()
      reply.answer({ code: 500, msg: '优惠券已被使用', data: null })
      await pass(1)
    },
    becomes: { busy: false, says: undefined },
  },
  {
    what: 'waits for money that the service sees half a minute after a wallet that took a minute',
    answers: [...Array<Answer>(10).fill('unpaid'), 'end'],
    // No question is asked while the wallet is open. At one question every 3 seconds, the ten
    // `unpaid` answers after it fill about 30 seconds, so `end` comes within the 34.
    async live({ tap, wallets }) {
      tap()
      await pass(60)
      wallets[0].fail(ERROR)
      await pass(34)
    },
    becomes: { ends: 1, abandoned: [] },
  },
  {
    what: 'keeps a paid order whose wallet says afterwards that the driver has cancelled',
    answers: ['waiting'],
    // The driver is back before the wallet answers, and the service has said `waiting` by then.
    // The wallet's late word must not undo that.
    async live({ order, wallets }) {
      await order()
      comeBack()
      await pass(1)
      wallets[0].fail(CANCELLED)
      await pass(1)
    },
    becomes: { orderId: 7, busy: true, abandoned: [] },
  },
  {
    what: 'keeps the next order when the wallet of the last one answers',
    answers: ['unpaid'],
    // Order 7 is given up after 49 seconds without money, and order 8 takes its place. The first
    // wallet answers only then, and its failure must not cancel order 8.
    async live({ order, wallets }) {
      await order()
      comeBack()
      await pass(49)
      await order()
      wallets[0].fail(CANCELLED)
      await pass(1)
    },
    becomes: { orderId: 8, busy: true, abandoned: [7] },
  },
  {
    what: 'keeps the next order when the service answers for the last one',
    // The question for order 7 is still open when order 8 replaces it. Its `end` must not finish
    // order 8, so `ends` stays 0.
    async live({ order, wallets, ask }) {
      const reply = later()
      ask.mockReturnValueOnce(reply.promise)
      await order()
      comeBack()
      wallets[0].fail(CANCELLED)
      await pass(1)
      await order()
      reply.answer(said.end)
      await pass(1)
    },
    becomes: { orderId: 8, busy: true, ends: 0 },
  },
  {
    what: 'tells the next driver nothing when the service answers for the last one',
    // The user id changes between question and answer. askForOrder checks the owner again after
    // the wait, and before each further question, so `asks` stays 1 for the next 5 seconds.
    async live({ order, wallets, ask }) {
      const reply = later()
      ask.mockReturnValueOnce(reply.promise)
      await order()
      wallets[0].answer()
      await pass(1)
      setStorage('w_userid', 20002)
      reply.answer(said.end)
      await pass(5)
    },
    becomes: { orderId: 7, ends: 0, asks: 1 },
  },
  {
    what: 'follows a paid order while the phone is in its driver’s pocket',
    answers: ['waiting'],
    // Questions at 0, 3, 6 and 9 seconds make four within the 10.
    async live({ order, wallets }) {
      await order()
      wallets[0].answer()
      leaveApp(true)
      await pass(10)
    },
    becomes: { asks: 4 },
  },
  {
    what: 'takes up no other order while a wallet is open',
    async live({ order, result }) {
      await order()
      act(() => void result.current.resume(5))
    },
    becomes: { orderId: 7 },
  },
  {
    what: 'creates the next order once the last one has returned its coupon, and only one however that ends',
    answers: ['unpaid'],
    // The second order has to wait for the cancelling of the first, as the coupon is still tied to
    // that one.
    async live({ tap, order, wallets, abandon, create }) {
      const cancelling = later()
      abandon.mockReturnValueOnce(cancelling.promise)
      await order()
      wallets[0].fail(CANCELLED)
      await pass(1)
      const reply = later()
      await order()
      expect(create).toHaveBeenCalledOnce()
      create.mockReturnValueOnce(reply.promise)
      // A cancelling that fails ends the wait as well. The tap after it falls into the open
      // creation of order 8 and must not create a third order.
      cancelling.fail(offline)
      await pass(1)
      tap()
      reply.answer({ ...created, data: { ...created.data, orderId: 8 } })
      await pass(1)
    },
    becomes: { orderId: 8, orders: 2, isGivenUp: true },
  },
  {
    what: 'waits eight seconds for that',
    // The cancelling gets no answer here, so the second creation shows that the wait has a limit.
    async live({ tap, order, wallets, abandon }) {
      abandon.mockReturnValueOnce(forever())
      await order()
      wallets[0].fail(CANCELLED)
      await pass(1)
      tap()
      await pass(8)
    },
    becomes: { orders: 2 },
  },
  {
    what: 'waits no longer to cancel an order whose answer got lost',
    more: { findLost: async () => ({ orderId: 7, isPaid: false }) },
    // The creation fails, but `findLost` finds the unpaid order 7 at the service. The button must
    // be free again although the cancelling of that order gets no answer.
    async live({ tap, create, abandon }) {
      abandon.mockReturnValueOnce(forever())
      create.mockRejectedValueOnce(offline)
      tap()
      await pass(12)
    },
    becomes: { busy: false, abandoned: [7] },
  },
  {
    what: 'sells again at once after a cancelled payment, and says nothing until the service has closed the order',
    answers: ['unpaid', 'unpaid', 'closed'],
    more: HOLDS_NOTHING,
    // A released order is asked for every 10 seconds, so three questions fit in, and the third
    // answer closes it. `finish` has no text for `closed` after a cancelled payment.
    async live({ order, wallets }) {
      await order()
      wallets[0].fail(CANCELLED)
      await pass(1)
      expect([isGivenUp(7), purchases.getState().wash, read()]).toEqual([true, undefined, undefined])
      await pass(20)
    },
    becomes: { isFollowed: false, asks: 3, says: undefined },
  },
  {
    what: 'says nothing of a cancelled order that the main page has taken for another phone’s meanwhile',
    answers: ['unpaid', 'closed'],
    // `finish` is silent about `closed` if the money is `cancelled`, but the entry that is put
    // back here says `sent`. The driver must hear nothing all the same.
    async live({ order, wallets, abandon }) {
      const cancelling = later()
      abandon.mockReturnValueOnce(cancelling.promise)
      await order()
      const own = orderOf('wash') as Purchase
      wallets[0].fail(CANCELLED)
      await pass(1)
      act(() => release('wash', { ...own, money: 'sent' }))
      cancelling.answer()
      await pass(11)
    },
    becomes: { isFollowed: false, says: undefined },
  },
  {
    what: 'tells a driver whose wallet was wrong that the cancelled order is paid',
    answers: ['unpaid', 'end'],
    more: HOLDS_NOTHING,
    // The second question comes 10 seconds after the first, so 11 seconds are enough for its
    // answer, `end`.
    async live({ order, wallets }) {
      await order()
      wallets[0].fail(CANCELLED)
      await pass(11)
    },
    becomes: { isFollowed: false, says: begun },
  },
  {
    what: 'says once that an order is paid whose first payment was cancelled',
    answers: ['unpaid', 'end'],
    more: HOLDS_NOTHING,
    // Both creations answer with order 7, so it is given up and then bought again. Twelve seconds
    // leave time for a 10-second question that could report the same end twice.
    async live({ order, wallets, create }) {
      create.mockResolvedValue(created)
      await order()
      wallets[0].fail(CANCELLED)
      await pass(1)
      await order()
      wallets[1].answer()
      await pass(12)
    },
    becomes: { ends: 1, isFollowed: false, says: undefined },
  },
  {
    what: 'asks a driver to pay again whose phone has slept until the service had closed the order',
    answers: ['unpaid'],
    // Setting the clock runs no timers, just as in a phone that sleeps. `judge` gets the new time
    // with the next `unpaid` answer, and 15 seconds leave room for a question at the slow pace.
    async live({ order, wallets }) {
      await order()
      wallets[0].answer()
      await pass(1)
      vi.setSystemTime(Date.now() + 20 * 60_000)
      await pass(15)
    },
    becomes: { busy: false, isFollowed: false, says: DENIED },
  },
  {
    what: 'forgets cancelled time, also when its driver was back before the wallet’s answer',
    answers: ['unpaid'],
    more: MORE_TIME,
    // Unlike the rows with HOLDS_NOTHING, where a cancelled order is followed on, an order with
    // counted time is dropped within the second.
    async live({ order, wallets }) {
      await order()
      comeBack()
      wallets[0].fail(CANCELLED)
      await pass(1)
    },
    becomes: { busy: false, isFollowed: false },
  },
  {
    what: 'sells again after a wallet’s error, and follows the order, which may be paid all the same',
    answers: ['unpaid'],
    more: HOLDS_NOTHING,
    // An error proves less than a cancellation: the order isn't given up after one second, but it
    // is after 48 more without money.
    async live({ order, wallets }) {
      await order()
      wallets[0].fail(ERROR)
      await pass(1)
      expect(isGivenUp(7)).toBe(false)
      await pass(48)
    },
    becomes: { busy: false, isGivenUp: true },
  },
  {
    what: 'sells again while the app follows a machine that hasn’t started',
    answers: ['notStarted', 'waiting'],
    // `notStarted` counts as an end for the screen, but askForOrder releases the order and doesn't
    // drop it, so the questions go on.
    async live({ order, wallets }) {
      await order()
      wallets[0].answer()
      await pass(25)
    },
    becomes: { ends: 1, busy: false, isFollowed: true, isGivenUp: false, asks: 4 },
  },
  {
    what: 'sells again when a recalled order can only be paid back',
    answers: ['late'],
    async live({ result }) {
      act(() => void result.current.resume(7))
      await pass(1)
    },
    becomes: { busy: false, isFollowed: true },
  },
])('$what', async ({ answers = ['end'], more, live, becomes }) => {
  const screen = openSlowScreen(answers, more)
  await live(screen)
  // `isGivenUp` and `isFollowed` look at order 7 even where the screen has gone on to order 8.
  expect({
    orderId: orderOf('wash')?.orderId,
    busy: screen.result.current.busy,
    orders: screen.create.mock.calls.length,
    ends: screen.end.mock.calls.length,
    abandoned: screen.abandon.mock.calls.flat(),
    isGivenUp: isGivenUp(7),
    isFollowed: !!followed(7),
    asks: screen.ask.mock.calls.length,
    says: read(),
  }).toMatchObject(becomes)
})

// `news` lists the dialog's content, then the texts of its buttons as far as they are set. On
// /wash?orderId=5 the path fits but the order doesn't, so the driver gets the full dialog. On
// /wash?orderId=7 the page itself shows the news, and a dialog appears only if time was counted
// before.
it.each<{ at?: string; answers?: Answer[]; more?: Partial<Options>; after?: number; news: string[] }>([
  { at: '/other', news: [begun, '知道了', way] },
  { at: '/wash?orderId=5', news: [begun, '知道了', way] },
  { at: '/wash?orderId=7', news: [] },
  { at: '/goods?id=5', answers: ['goods'], news: [begun, '知道了', way] },
  // more time for a running wash is easily overlooked
  { at: '/wash?orderId=7', more: MORE_TIME, news: [begun] },
  { at: '/other', answers: ['unpaid'], after: 50, news: [late] },
  { answers: ['unpaid'], after: 50, news: [late, lateWay] },
  // the dialog about the late payment would cover the button that restarts the machine
  { answers: [...Array<Answer>(17).fill('unpaid'), 'failed'], after: 60, news: [] },
  { at: '/other', answers: ['failed'], news: [notStarted, '知道了', '去处理'] },
  { answers: ['failed'], news: [] },
  { at: '/other', answers: ['notStarted', 'waiting'], news: [notStarted, '知道了', '去处理'] },
  // the page itself looks after the machine
  { at: '/help?orderId=7', answers: ['notStarted', 'end'], news: [] },
])('a driver at $at hears $news once of an order that is $answers', async screen => {
  const { at, answers = ['end'], more, after = 2, news } = screen
  const { order, wallets, end } = openSlowScreen(answers, more)
  const told = () =>
    dialogs
      .getState()
      .modals.flatMap(({ content, showCancel, cancelText, confirmText }) => [
        content,
        ...(showCancel ? [cancelText] : []),
        ...(confirmText ? [confirmText] : []),
      ])
  await order()
  if (at) cover(at)
  wallets[0].answer()
  // In the row with 17 `unpaid` answers, these take about 51 seconds, so the dialog about the late
  // payment is open before `failed` closes it.
  await pass(after)
  expect(told()).toEqual(news)
  // With the dialogs cleared, 12 more seconds would bring up news that is told twice, even at the
  // slow pace of 10 seconds.
  dialogs.setState({ modals: [] })
  await pass(12)
  expect([told(), end.mock.calls]).toEqual([[], []])
  if (at) expect(dialogs.getState().overlays).toEqual([])
})

it('takes the way to a machine away once its driver is there: it would lie over the stop button', async () => {
  const { order, wallets } = openSlowScreen(['end'])
  await order()
  cover()
  wallets[0].answer()
  await pass(1)
  expect(read()).toBe(begun)
  // endOnArrival watches the page stack, so the dialog goes without a tap on it.
  cover('/wash?orderId=7')
  expect(read()).toBeUndefined()
})

it.each<{ what: string; now?: Said; driver?: number; hears?: string }>([
  { what: 'which still runs', now: said.end, hears: begun },
  { what: 'of which nobody says more', now: undefined, hears: begun },
  { what: 'which is over by now', now: { end: 'over', address: '/receipt?orderId=7' } },
  { what: 'which was another driver’s', now: said.end, driver: 20002 },
])('a driver who leaves a machine hears of a wash $what: $hears', async ({ now, driver = 20001, hears }) => {
  // Dialogs wait while /running is on top, and a waiting one is checked with stillLeadsTo before
  // it appears.
  connectDialogs(page => page?.path === '/running')
  const { order, wallets, ask } = openSlowScreen(['end'])
  await order()
  cover('/running?orderId=5')
  wallets[0].answer()
  await pass(1)
  expect([ask.mock.calls.length, read()]).toEqual([1, undefined])
  // This is the answer to that check. `over` leads to another address than the dialog does, so the
  // dialog is dropped. With no answer at all it is still shown.
  ask.mockResolvedValue(now)
  setStorage('w_userid', driver)
  cover('/receipt?orderId=5')
  await pass(1)
  expect(read()).toBe(hears)
  connectDialogs(() => false)
})

it.each([
  { what: 'cancelled', failure: CANCELLED, after: 1 },
  // the driver reads so at once, and not when the next order is paid
  { what: 'denied', failure: ERROR, after: 48, text: DENIED },
])('reads prices again once an order that was $what has returned its coupon', async ({ failure, after, text }) => {
  const onFreed = vi.fn()
  const cancelling = later()
  const { order, abandon, wallets } = openSlowScreen(['unpaid'], { onFreed })
  abandon.mockReturnValueOnce(cancelling.promise)
  await order()
  wallets[0].fail(failure)
  await pass(after)
  // The driver has the text already, but prices read now would still lack the coupon, so `onFreed`
  // waits for the cancelling.
  expect([onFreed.mock.calls.length, read()]).toEqual([0, text])
  cancelling.answer()
  await pass(1)
  expect(onFreed).toHaveBeenCalledOnce()
})

it('counts the time that another purchase has brought for that one alone', async () => {
  // `facts.orderId` 3 stands for the running wash for which time is bought. Order 7 fails here but
  // is still followed, with 5 minutes as `before`.
  const { order, wallets, ask, end } = openSlowScreen(['unpaid'], { ...MORE_TIME, facts: { orderId: 3 } })
  await order()
  wallets[0].fail(ERROR)
  await pass(49)
  // A copy of that order for wash 4, which must stay untouched by what happens to wash 3.
  const other = { ...(followed(7) as Purchase), orderId: 1, facts: { orderId: 4 } }
  act(() => release('other wash', other))
  await order()
  // the driver pays for a minute, while the machine has the new time already
  const more = { ...(said.end as Ended), has: { minutes: 15 } }
  // The service finds 15 minutes for any order of wash 3 that started from 5.
  const count = async ({ facts, before }: Purchase) => (facts.orderId === 3 && before?.minutes === 5 ? more : 'unpaid')
  ask.mockImplementation(count)
  // Order 7 gets this answer again and again, but a newer order for the same wash has replaced it,
  // so the time may be the newer one's.
  await pass(60)
  expect([end.mock.calls.length, followed(7)?.before]).toEqual([0, { minutes: 5 }])
  const slow = later()
  // Holds back a question for order 7 that was asked while its `before` was still 5.
  ask.mockImplementation(order => (order.orderId === 7 ? slow.promise : count(order)))
  await pass(10)
  wallets[1].answer()
  await pass(1)
  slow.answer(more)
  await pass(1)
  // The second payment has ended once. The slow answer for order 7 was thrown away, as its
  // `before` had changed since the question.
  expect([end.mock.calls.length, read()]).toEqual([1, DENIED])
  // `recount` has raised order 7 to 15 minutes, because it belongs to wash 3. Order 1 belongs to
  // wash 4 and keeps its 5.
  expect([followed(7)?.before, followed(1)?.before]).toEqual([{ minutes: 15 }, { minutes: 5 }])
})

it.each<{ what: string; now: Said; hears?: string }>([
  { what: 'which still runs', now: said.end, hears: begun },
  { what: 'which was stopped and paid back', now: { end: 'refunded' } },
])('a driver who reloads the app at a machine hears afterwards of a wash $what: $hears', async ({ now, hears }) => {
  connectDialogs(page => page?.path === '/running')
  const { order, wallets, close, ask } = openSlowScreen(['end'])
  await order()
  cover('/running?orderId=5')
  wallets[0].answer()
  await pass(1)
  // Everything in memory is emptied, while localStorage stays: recallPurchases has nothing else to
  // find the news in.
  async function reload() {
    close()
    cleanup()
    purchases.setState({}, true)
    dialogs.setState({ modals: [], waiting: [] })
    recallPurchases()
    render(<PurchaseWatch />)
    await pass(1)
  }
  ask.mockResolvedValue(now)
  await reload()
  expect(read()).toBeUndefined()
  cover('/other')
  await pass(1)
  expect(read()).toBe(hears)
  // Closing the dialog is what deletes the kept news, so the second reload must stay silent.
  for (const { key } of dialogs.getState().modals) answerModal(key, { confirm: false, cancel: true })
  await reload()
  expect(read()).toBeUndefined()
  connectDialogs(() => false)
})

it.each([
  { what: 'is loaded anew at once', address: '/machine', after: 1, hears: begun },
  { what: 'is opened again after more than a minute', address: '/machine', after: 61 },
  { what: 'has led on, in a second tab or at the next start', address: '/other', after: 1 },
  { what: 'is loaded anew after another tap', address: '/machine', after: 1, taps: true },
])('a driver whose selling page $what hears of the order: $hears', async ({ address, after, taps, hears }) => {
  // The selling page is on top and sees the end itself, so no dialog opens. The news is just kept
  // for a reload, until the next tap.
  const { order, wallets, close } = openSlowScreen(['end'])
  await order()
  wallets[0].answer()
  await pass(1)
  close()
  if (taps) dispatchEvent(new Event('pointerdown'))
  await pass(after)
  // The address at which the app starts again. The news is heard on the selling page alone.
  location.hash = address
  recallPurchases()
  render(<PurchaseWatch />)
  await pass(1)
  expect(read()).toBe(hears)
  location.hash = ''
})

it.each([
  { what: 'the page', leave: ({ close }: Screen) => close() },
  {
    what: 'the app',
    leave({ close }: Screen) {
      // An app that is killed can't tidy up. The storage is copied first and written back after
      // `close`, which undoes what closing has changed in it.
      const kept = { ...localStorage }
      close()
      purchases.setState({}, true)
      Object.assign(localStorage, kept)
      recallPurchases()
    },
  },
])('tells a driver who has left $what with an open wallet that the order is paid', async ({ leave }) => {
  const screen = openScreen(forever)
  screen.tap()
  await pass(1)
  leave(screen)
  render(<PurchaseWatch />)
  await pass(1)
  expect(read()).toBe(purchaseTexts.wash.begun)
})

/**
 * There is no buyer in it, and yet `isOwn` has to accept it.
 */
const stored = { orderId: 7, kind: 'test', facts: {}, soldAt: '', money: 'sent' }

it.each([
  { what: 'an order of an earlier version, which noted no buyer', order: stored, age: 1, isFollowed: true },
  { what: 'a paid order that a phone has kept over night', order: stored, age: 600, isFollowed: true },
  { what: 'the same after a day', order: stored, age: 1440, isFollowed: false },
  { what: 'what is no order of this app', order: { orderId: 7 }, age: 1, isFollowed: false },
])('a new start finds $what: $isFollowed', ({ order, age, isFollowed }) => {
  // `age` is in minutes: 600 are ten hours, 1440 are a full day.
  setStorage('Q_CWApp_PaidOrder wash', { ...order, since: Date.now() - age * 60_000 })
  recallPurchases()
  const found = followed(7)
  // One entry less means that recallPurchases has deleted the order from the storage too.
  expect([found && isOwn(found), localStorage.length]).toEqual(isFollowed ? [true, 2] : [undefined, 1])
})

it.each<{ said: Answer; hears?: string }>([{ said: 'end', hears: begun }, { said: 'unpaid' }, { said: 'closed' }])(
  'hours after the phone closed the app with an open wallet, its driver hears of an order that is $said: $hears',
  async screen => {
    const since = Date.now() - 600 * 60_000
    setStorage('Q_CWApp_PaidOrder wash', { ...stored, money: 'asked', since })
    recallPurchases()
    const { result, ask } = openScreen(forever, [screen.said])
    expect(result.current.busy).toBe(false)
    await pass(12)
    // A single answer settles so old an order, whatever it says. A second question after 10
    // seconds would show within the 12.
    expect([ask.mock.calls.length, read(), followed(7)]).toEqual([1, screen.hears, undefined])
  },
)
