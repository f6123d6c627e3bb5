import type { IInviteRecord } from '@/api/activities'
import type { Id } from '@/api/records'

const RUNNING = 1
const COMPLETE = 2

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

const isSame = (one: unknown, other: unknown) => String(one) === String(other)

/** How an invitation looks to a driver; nothing while it has another state. */
export function viewOf(
  { status, expireTime, userVOS }: IInviteRecord,
  { userId, initiatorId = userId }: { userId: Id; initiatorId?: Id },
): InviteView | undefined {
  const isOwn = isSame(userId, initiatorId)
  if (!isOwn && userVOS?.some(({ id }) => isSame(id, userId))) return 'helped'
  if (Number(status) === COMPLETE) return isOwn ? 'complete' : 'friendComplete'
  if (Number(status) !== RUNNING) return undefined
  if (Number(expireTime) < 0) return isOwn ? 'expired' : 'friendExpired'
  return isOwn ? 'running' : 'open'
}
