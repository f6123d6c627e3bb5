import { enum_invite_status, type IInviteRecord } from '@/api/activities'
import { type Id, sameId } from '@/api/records'

/** What an invitation is to whoever looks at it. */
export type InviteView =
  | 'running'
  | 'complete'
  | 'expired'
  /** The visitor has helped. */
  | 'helped'
  /** The visitor may help, or not: the service knows. */
  | 'open'
  | 'refused'
  /** Others have helped, or time is up. */
  | 'friendComplete'
  | 'friendExpired'

/** How an invitation looks to a driver; nothing while it has another state. */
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
