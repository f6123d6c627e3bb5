import { recordOf } from '@/api/answer'
import { fetchGiftReceiveLinkApi } from '@/api/gifts'
import type { Id } from '@/api/records'
import { pages } from '@/constants/pages'

/** Where a gift is opened. Whoever has the address may take what is in it; fails with the service's answer. */
export const giftAddress = async (orderId: Id) =>
  pages.gifts.open({ orderId: await recordOf(fetchGiftReceiveLinkApi({ orderId })) })
