/*
 * Checks that a card that can't be shared leaves a toast that says why.
 */
import { expect, it, vi } from 'vitest'
import { dialogs } from '@/platform/dialogs'
import { native } from '@/platform/native'
import { shareWeChatMiniProgram } from './shareCard'

it.each([
  { installed: async () => false, says: '请先安装微信' },
  { installed: async () => true, says: '分享失败，请重试' },
])('a card that cannot be shared is explained: $says', async ({ installed, says }) => {
  // The second case passes the check for WeChat, so it is the sharing itself that fails.
  vi.spyOn(native.wechat, 'isInstalled').mockImplementation(installed)
  await shareWeChatMiniProgram({ title: '站点', path: 'pages/a' })
  expect(dialogs.getState().toast?.text).toBe(says)
})
