/*
 * Loads the gift covers and renames their pictures for the gift model: picture1 becomes the cover
 * itself, picture2 the backdrop.
 */
import { listOf, NO_RECORD } from '@/api/answer'
import { fetchGiftConfigApi } from '@/api/gifts'
import type { GiftCover } from '@/models/giftGive'

/** Fails without covers, because every gift needs one. */
export async function loadCovers(): Promise<GiftCover[]> {
  const designs = await listOf(fetchGiftConfigApi({ type: '2' }))
  if (designs.length === 0) throw NO_RECORD
  return designs.map(({ id, picture1, picture2 }) => ({ id, imageUrl: picture1, backgroundUrl: picture2 }))
}
