/*
 * Checks which overlay, dialog or toast the driver sees as pages open and close. The tests drive
 * the real page stack, with `/machine` as the one path that holds a machine, and then read the
 * dialog store. Fake timers control how long toasts last.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { connectDialogs, dialogs, showLoading, showModal, shownOverlay, showToast } from './dialogs'
import { openPage, pageStack, popPages } from './pageStack'

beforeEach(() => {
  vi.useFakeTimers()
  pageStack.setState({ pages: [] })
  openPage('/main')
  connectDialogs(page => page?.path === '/machine')
})
afterEach(() => {
  connectDialogs(() => false)
  dialogs.setState({ modals: [], waiting: [], toast: undefined })
})

const waitsFor = () => shownOverlay()?.text

it('an overlay ends by its own end only', () => {
  const endPayment = showLoading('正在确认支付结果')
  const endUpload = showLoading('上传中')
  endPayment()
  // A second call must not end the overlay of the upload.
  endPayment()
  expect(waitsFor()).toBe('上传中')
  const endOrder = showLoading('正在结束订单')
  endUpload()
  showToast('系统繁忙')
  // The toast runs out here, which must leave the overlays alone.
  vi.runAllTimers()
  expect(waitsFor()).toBe('正在结束订单')
  endOrder()
  expect(waitsFor()).toBeUndefined()
})

it('an overlay that nobody ends goes with its page, and shows on no other', () => {
  showLoading('加载中')
  openPage('/order')
  expect(waitsFor()).toBeUndefined()
  showLoading('提交中')
  // The overlay of the closed page is dropped, and that of the page below shows again.
  popPages(1)
  expect(waitsFor()).toBe('加载中')
})

const open = () => dialogs.getState().modals.map(({ content }) => content)
/**
 * Advancing by nothing still lets pending promises finish, such as the answer of `isStillTrue`.
 */
const settle = () => vi.advanceTimersByTimeAsync(0)

it.each([
  { isOpenBefore: false, isTrue: true, comes: ['去查看'] },
  { isOpenBefore: true, isTrue: true, comes: ['去查看'] },
  { isOpenBefore: false, isTrue: false, comes: [] },
])(
  'a way to another page waits until the driver has left the machine: $comes',
  async ({ isOpenBefore, isTrue, comes }) => {
    const lead = () => showModal({ content: '去查看', isStillTrue: async () => isTrue })
    // Opened before, the dialog is moved to the waiting ones when the machine's page opens; opened
    // after, it goes there at once.
    if (isOpenBefore) lead()
    openPage('/machine')
    showToast('设备已暂停')
    if (!isOpenBefore) lead()
    showModal('确认结束')
    expect(open()).toEqual(['确认结束'])
    dialogs.setState({ modals: [] })
    popPages(1)
    await settle()
    expect(open()).toEqual(comes)
  },
)

it('a driver who is at the next machine before that is known isn’t disturbed there, either', async () => {
  openPage('/machine')
  const withdraw = showModal({ content: '去查看', isStillTrue: async () => true })
  popPages(1)
  // The answer to `isStillTrue` is still pending when this page opens, so the dialog must stay
  // among the waiting ones.
  openPage('/machine')
  await settle()
  expect(open()).toEqual([])
  // Withdrawing also removes a waiting dialog, so leaving the machine can't bring it back.
  withdraw()
  popPages(1)
  await settle()
  expect(open()).toEqual([])
})

it('news without a way passes at a machine, and leaves its toast to be read', () => {
  openPage('/machine')
  showModal({ content: '支付失败', passes: true })
  showModal({ content: '去查看', isStillTrue: async () => true })
  // 5000 is past a toast's usual 1500 milliseconds but within the 6000 given to news. The second
  // dialog only waits, so it must not end the toast.
  vi.advanceTimersByTime(5000)
  expect([open(), dialogs.getState().toast?.text]).toEqual([[], '支付失败'])
})
