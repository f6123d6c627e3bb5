import { dataOf, failureText } from '@/api/answer'
import { fetchGiftReceiveLinkApi, type IGiftInfo } from '@/api/gifts'
import type { Id } from '@/api/records'
import { pages } from '@/constants/pages'
import { shareWeChatMiniProgram } from '@/models/shareCard'
import { showToast } from '@/platform/dialogs'

/** Where a gift is opened. Whoever has the address may take what is in it; fails with the service's answer. */
export async function giftAddress(orderId: Id) {
  const token = await dataOf(fetchGiftReceiveLinkApi({ orderId }))
  if (!token) throw new Error('no token')
  return pages.gifts.open({ orderId: token })
}

/** Puts a gift into a chat of the driver's choice; completes with whether WeChat reports it as sent. */
export async function giveGift({ orderId, picUrl }: Pick<IGiftInfo, 'orderId' | 'picUrl'>) {
  try {
    const path = await giftAddress(orderId)
    return await shareWeChatMiniProgram({ title: '👇查收这份礼物', path, thumbImageUrl: picUrl })
  } catch (failure) {
    showToast(failureText(failure))
    return false
  }
}
