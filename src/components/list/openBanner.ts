/*
 * Opens a banner's target, but only if it is marked as a jump and has a key word.
 */
import type { ActivityResource } from '@/api/system'
import { openTarget } from '@/models/openTarget'

export function openBanner({ isJump, jumpKeyWord }: Partial<Pick<ActivityResource, 'isJump' | 'jumpKeyWord'>>) {
  if (isJump && jumpKeyWord) openTarget(jumpKeyWord)
}
