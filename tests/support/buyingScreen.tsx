/*
 * Runs useOrderAndPay in a small React tree with a mocked wallet and a scripted service, for tests
 * of buying without a browser or a network. A test file calls preparePurchases once, opens a
 * screen with openScreen or openSlowScreen, taps, and moves the fake clock with pass.
 * PurchaseWatch is rendered beside the hook, and both work on the shared stores for purchases,
 * pages and dialogs, so these are set or emptied around the tests.
 */
import { act, cleanup, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, beforeEach, vi } from 'vitest'
import { PurchaseWatch, purchaseKind } from '@/buying/payment/PurchaseWatch'
import type { Purchase, Said } from '@/buying/payment/purchase'
import { purchases } from '@/buying/payment/purchases'
import { purchaseTexts } from '@/buying/payment/purchaseTexts'
import { useOrderAndPay } from '@/buying/payment/useOrderAndPay'
import { dialogs } from '@/platform/dialogs'
import { native } from '@/platform/native'
import { PageContext } from '@/platform/page'
import { createPage, pageStack } from '@/platform/pageStack'
import { setStorage } from '@/platform/storage'

export const created = { code: 200, data: { orderId: 7, payInfo: {}, type: 1020 } }
export const CANCELLED = { code: -2 }
export const ERROR = { code: -1 }

export const offline = { errMsg: 'request:fail' }

export function preparePurchases() {
  beforeEach(() => {
    vi.useFakeTimers()
    setStorage('w_userid', 20001)
  })
  afterEach(() => {
    cleanup()
    // `true` replaces the state instead of merging into it; merging an empty object would leave
    // the orders of the last test behind.
    purchases.setState({}, true)
    localStorage.clear()
    vi.useRealTimers()
    vi.restoreAllMocks()
    dialogs.setState({ modals: [], toast: undefined })
  })
}

export type Options = Parameters<typeof useOrderAndPay>[0]
export type Answer = 'unpaid' | 'waiting' | 'failed' | 'late' | 'end' | 'goods' | 'notStarted' | 'closed' | undefined

export const said: Record<string, Said> = {
  unpaid: 'unpaid',
  waiting: {},
  failed: { timeLeft: 0, restartsUntil: Number.POSITIVE_INFINITY },
  late: { restartsUntil: 1 },
  end: { end: 'begun', address: '/wash?orderId=7' },
  goods: { end: 'begun', address: '/goods?id=7' },
  notStarted: { end: 'notStarted', address: '/help?orderId=7' },
  closed: { end: 'closed' },
}
const page = createPage('/machine')
export const cover = (address = '/other') => act(() => pageStack.setState({ pages: [page, createPage(address)] }))

/** The service gives these answers in turn and repeats the last one. */
export function openScreen(wallet: () => Promise<void>, answers: Answer[] = ['end'], more: Partial<Options> = {}) {
  const abandon = vi.fn()
  const pay = vi.spyOn(native.wechat, 'pay').mockImplementation(wallet)
  // Raised before use, so the first order is 7, as in the addresses of `said`, and the second is
  // 8.
  let orderId = 6
  const create = vi.fn(async () => ({ ...created, data: { ...created.data, orderId: ++orderId } }))
  const end = vi.fn()
  // Uses up the array it was given: ['waiting', 'end'] yields waiting, then end for good. An
  // undefined answer or an empty array yields undefined, as there is no entry for an empty name.
  const ask = vi.fn(async (_order: Purchase) => said[(answers.length > 1 ? answers.shift() : answers[0]) ?? ''])
  const kind = purchaseKind({
    name: 'test',
    texts: purchaseTexts.wash,
    ask,
    abandon: async id => abandon(id),
    ...more.kind,
  })
  pageStack.setState({ pages: [page] })
  const wrapper = ({ children }: { children: ReactNode }) => (
    <>
      <PageContext value={{ ...page, layer: null }}>{children}</PageContext>
      <PurchaseWatch />
    </>
  )
  // `kind` stands after `more`, because `more.kind` may be partial and has already been merged
  // into it above.
  const { result, unmount } = renderHook(() => useOrderAndPay({ subject: 'wash', onEnd: end, ...more, kind }), {
    wrapper,
  })
  return {
    result,
    pay,
    create,
    ask,
    end,
    abandon,
    close: unmount,
    tap: () => act(() => void result.current.buy(create)),
  }
}

export type Screen = ReturnType<typeof openScreen>

export async function pass(seconds: number) {
  // Each second has an act of its own, so React can render and start new timers before the next
  // one passes.
  for (let second = 0; second < seconds; second++) await act(() => vi.advanceTimersByTimeAsync(1000))
}
export const forever = () => new Promise<void>(() => {})
export const DENIED = '支付未完成，请重新支付。如已扣款，请先在“订单”中查看。'
/**
 * A modal wins over a toast, and the newest modal over older ones.
 */
export const read = () => dialogs.getState().modals.at(-1)?.content ?? dialogs.getState().toast?.text

export function leaveApp(hidden: boolean) {
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(hidden)
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
}

/** An answer that waits until the test gives it. */
export function later() {
  // The promise's function runs at once, so both placeholders have been replaced before they are
  // returned.
  let answer = (_value?: unknown) => {}
  let fail = (_failure: unknown) => {}
  const promise = new Promise<never>((resolve, reject) => {
    answer = resolve as typeof answer
    fail = reject
  })
  return { promise, answer, fail }
}

/** The wallets of the first two orders wait until the test answers for them. */
export function openSlowScreen(answers: Answer[], more?: Partial<Options>) {
  const wallets = [later(), later()]
  let opened = 0
  const screen = openScreen(() => wallets[opened++].promise, answers, more)
  async function order() {
    screen.tap()
    // Lets the order be created and the wallet opened before the test answers for it.
    await pass(1)
  }
  return { ...screen, wallets, order }
}

export function comeBack() {
  leaveApp(true)
  leaveApp(false)
}
