import type { ActivityResource } from '@/api/system'
import { navigateTo, navigateToWeb } from '@/platform/navigation'

/** Follows the link that the operator gave a banner, if any. */
export function openBanner({ isJump, jumpKeyWord }: Pick<ActivityResource, 'isJump' | 'jumpKeyWord'>) {
  if (!isJump || !jumpKeyWord) return
  if (/^https?:\/\//.test(jumpKeyWord)) navigateToWeb(jumpKeyWord)
  else navigateTo(jumpKeyWord)
}
