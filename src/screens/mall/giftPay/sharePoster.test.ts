/*
 * Checks that `sharePoster` gives undefined, and doesn't reject, when WeChat is absent or can't be
 * asked, so that the payment can go on without a poster.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { dialogs } from '@/platform/dialogs'
import { native } from '@/platform/native'
import { sharePoster } from './sharePoster'

// The toast lives in a shared store: without this reset, the second case would still find the text
// of the first.
afterEach(() => {
  vi.restoreAllMocks()
  dialogs.setState({ toast: undefined })
})

it.each([
  { what: 'a phone without WeChat', answer: async () => false, said: '请先安装微信' },
  { what: "a phone that can't tell", answer: () => Promise.reject(new Error()), said: undefined },
])('$what keeps nobody from paying', async ({ answer, said }) => {
  vi.spyOn(native.wechat, 'isInstalled').mockImplementation(answer)
  expect(await sharePoster(null)).toBeUndefined()
  expect(dialogs.getState().toast?.text).toBe(said)
})
