/*
 * Loads the invitation that the page shows, either the user's own or the one from a friend's link,
 * together with the coupons to be won. The page's parameters decide which: load finds the
 * campaign, fetches the invitation, lets viewOf judge it and asks the service only if a friend
 * might still help. The hook also reloads when the user returns to the page and reports how the
 * page was entered.
 */
import { useEffect } from 'react'
import {
  getInviteActivity,
  getInviteCoupons,
  getInviteCreate,
  getInviteHistory,
  getInviteUser,
  getJudgeInvite,
  type IInviteActivity,
  type IInviteRecord,
} from '@/api/activities'
import { getOpenId } from '@/api/analytics'
import { dataOf, failureText, listOf, messageOf, succeeded, wasRefused } from '@/api/answer'
import type { Id } from '@/api/records'
import { trackPageApi } from '@/api/track'
import { useLoad } from '@/loading/useLoad'
import { useSelector } from '@/models/useSelector'
import { useLatest, usePageInFront, usePageParams } from '@/platform/page'
import { useReturn } from '@/platform/useReturn'
import { getDateFormat } from '@/utils/dates'
import { type InviteView, viewOf } from './inviteView'

interface Link {
  /**
   * The driver who sent the link, not the one who opened it.
   */
  userId: string
  inviteId: string
}

/**
 * Without a campaign there is only a reason. A refused friend gets a reason along with the
 * invitation, and an invitation in a state that viewOf doesn't know has no view.
 */
interface Invitation {
  campaign?: IInviteActivity
  invite?: IInviteRecord
  view?: InviteView
  reason?: string
}

/** The driver's latest invitation. If there is none yet, the service creates one. */
const ownInvite = async (userId: Id, { activityId }: IInviteActivity) =>
  (await dataOf(getInviteHistory({ userId }))) ?? (await dataOf(getInviteCreate({ userId, activityId })))

async function load(userId: Id, link?: Link): Promise<Invitation> {
  const [campaign] = await listOf(getInviteActivity({ type: 'INVITE' }))
  // This request stands outside the try, so its failures reach useLoad even if the service
  // refused.
  if (!campaign?.activityId) return { reason: '当前没有进行中的助力活动' }
  try {
    const invite = link ? await dataOf(getInviteUser({ inviteId: link.inviteId })) : await ownInvite(userId, campaign)
    if (!invite) return { campaign, reason: link ? '助力失败' : '创建失败' }
    // Without a link, initiatorId is undefined and viewOf takes the user as the owner.
    const view = viewOf(invite, { userId, initiatorId: link?.userId })
    // The other views are settled by the record itself, so they cost no further request.
    if (view !== 'open') return { campaign, invite, view }
    const answer = await getJudgeInvite({ inviteId: invite.inviteId })
    return succeeded(answer)
      ? { campaign, invite, view }
      : { campaign, invite, view: 'refused', reason: messageOf(answer) || '助力失败' }
  } catch (failure) {
    // A refusal is an answer to show as a reason; other failures go on to useLoad, which reports
    // the load as failed.
    if (!wasRefused(failure)) throw failure
    return { campaign, reason: failureText(failure) }
  }
}

export function useInvite() {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId) || undefined
  const { userId: initiator, inviteId } = usePageParams()
  // Both ids are needed; with just one of them, the page shows the user's own invitation.
  const link = initiator && inviteId ? { userId: initiator, inviteId } : undefined
  // User 5 without a link gets '5,,', so another user or another link has another key.
  const key = userId && [userId, initiator, inviteId].join()
  const invitation = useLoad(key || undefined, () => load(userId ?? '', link))
  const prizes = useLoad('prizes', () => dataOf(getInviteCoupons()))
  const reload = useLatest(() => {
    invitation.reload()
    // The coupons don't depend on the user, so they are fetched again only after a failure.
    if (prizes.failed) prizes.reload()
  })
  // friends may help while the driver is still in the chat
  useReturn(usePageInFront(), reload)

  const entrance = link ? 'INVITE_ENTER_SHARE' : 'INVITE_ENTER_HOME'
  useEffect(() => {
    if (!userId) return
    const openTime = getDateFormat(0, 'Y-M-D H:I:S')
    // Tracking must not disturb the page, so its failure is dropped.
    trackPageApi({ pointNameEn: entrance, openTime, userId, thirdSign: getOpenId() }).catch(() => undefined)
  }, [userId, entrance])

  // The combined reload replaces the invitation's own one, so callers retry failed coupons too.
  return { userId, link, invitation: { ...invitation, reload }, prizes: prizes.data }
}
