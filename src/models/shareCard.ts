/*
 * Shares a mini program card through WeChat and turns every failure into a toast and `false`, so
 * callers need no error handling of their own.
 */
import { settings } from '@/constants/settings'
import { showToast } from '@/platform/dialogs'
import { type MiniProgramCard, native } from '@/platform/native'

export type Card = Pick<MiniProgramCard, 'title' | 'description' | 'thumbImageUrl' | 'path'> &
  Partial<Pick<MiniProgramCard, 'webpageUrl' | 'miniProgramType'>>

/** Returns whether WeChat says that the card was sent. */
export async function shareWeChatMiniProgram(card: Card) {
  const { isInstalled, shareMiniProgram } = native.wechat
  const always = { userName: settings.miniProgramId, scene: 0 }
  try {
    if (await isInstalled()) {
      // The order matters: a card may replace the first two values, but never those in `always`.
      await shareMiniProgram({ webpageUrl: settings.companyOrigin, miniProgramType: 0, ...card, ...always })
      return true
    }
    showToast('请先安装微信')
  } catch {
    // A failing check for the installed app ends here too.
    showToast('分享失败，请重试')
  }
  return false
}
