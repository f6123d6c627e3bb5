import type { ActivityResource } from '@/api/system'
import { openTarget } from '@/models/openTarget'

/** Follows the link that the operator gave a banner, if any. */
export function openBanner({ isJump, jumpKeyWord }: Partial<Pick<ActivityResource, 'isJump' | 'jumpKeyWord'>>) {
  if (isJump && jumpKeyWord) openTarget(jumpKeyWord)
}
