import { enum_invite_status, type IInviteRecord } from '@/api/activities'
import { type Id, sameId } from '@/api/records'

/** The first three are for the driver who invites, the others for a friend. */
export type InviteView =
  | 'running'
  | 'complete'
  | 'expired'
  | 'helped'
  /** The friend can try to help; only the service knows whether that is allowed. */
  | 'open'
  | 'refused'
  /** Enough other friends have helped already. */
  | 'friendComplete'
  | 'friendExpired'

export function viewOf(
  { status, expireTime = 0, userVOS }: IInviteRecord,
  { userId, initiatorId = userId }: { userId: Id; initiatorId?: Id },
): InviteView | undefined {
  const isOwn = sameId(userId, initiatorId)
  if (!isOwn && userVOS.some(({ id }) => sameId(id, userId))) return 'helped'
  if (status === enum_invite_status.complete) return isOwn ? 'complete' : 'friendComplete'
  if (status !== enum_invite_status.running) return undefined
  if (expireTime < 0) return isOwn ? 'expired' : 'friendExpired'
  return isOwn ? 'running' : 'open'
}
