import { listOf } from '@/api/answer'
import { fetchGiftConfigApi } from '@/api/gifts'
import type { GiftCover } from '@/models/giftGive'

export const loadCovers = async (): Promise<GiftCover[]> =>
  (await listOf(fetchGiftConfigApi({ type: '2' }))).map(({ id, picture1, picture2 }) => ({
    id,
    imageUrl: picture1,
    backgroundUrl: picture2,
  }))
