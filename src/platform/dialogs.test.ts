import { beforeEach, expect, it, vi } from 'vitest'
import { dialogs, showLoading, showToast } from './dialogs'
import { openPage, pageStack, popPages } from './pageStack'

beforeEach(() => {
  vi.useFakeTimers()
  pageStack.setState({ pages: [] })
  openPage('/main')
})

const waitsFor = () => dialogs.getState().overlays.at(-1)?.text

it('an overlay ends by its own end only', () => {
  const endPayment = showLoading('正在确认支付结果')
  const endUpload = showLoading('上传中')
  endPayment()
  endPayment()
  expect(waitsFor()).toBe('上传中')
  const endOrder = showLoading('正在结束订单')
  endUpload()
  showToast('系统繁忙')
  vi.runAllTimers()
  expect(waitsFor()).toBe('正在结束订单')
  endOrder()
  expect(waitsFor()).toBeUndefined()
})

it('an overlay that nobody ends goes with its page', () => {
  showLoading('加载中')
  openPage('/order')
  showLoading('提交中')
  popPages(1)
  expect(waitsFor()).toBe('加载中')
})
