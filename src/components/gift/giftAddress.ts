import { recordOf } from '@/api/answer'
import { fetchGiftReceiveLinkApi } from '@/api/gifts'
import type { Id } from '@/api/records'
import { pages } from '@/constants/pages'

/** Whoever knows this address can take the gift. */
export const giftAddress = async (orderId: Id) =>
  pages.gifts.open({ orderId: await recordOf(fetchGiftReceiveLinkApi({ orderId })) })
