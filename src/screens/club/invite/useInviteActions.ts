/*
 * Gives the invitation page its actions: sharing the invitation, helping a friend and creating an
 * invitation of one's own. Joining and creating run through once, which lets one of them run at a
 * time, shows the loading sign and turns whatever they throw into a toast. Joining reloads the
 * invitation afterwards, while creating leads to a fresh page.
 */
import { useRef, useState } from 'react'
import { getInviteCreate, getjoinInvite, type IInviteActivity, type IInviteRecord } from '@/api/activities'
import { dataOf, failureText } from '@/api/answer'
import type { Id } from '@/api/records'
import { pages } from '@/constants/pages'
import { shareWeChatMiniProgram } from '@/models/shareCard'
import { trackEvent } from '@/models/trackEvent'
import { showLoading, showToast } from '@/platform/dialogs'
import { redirectTo } from '@/platform/navigation'
import { useWhenOnTop } from '@/platform/page'

interface ActionsFor {
  userId?: Id
  initiatorId?: Id
  campaign?: IInviteActivity
  invite?: IInviteRecord
  reload: () => void
}

export function useInviteActions({ userId, initiatorId, campaign, invite, reload }: ActionsFor) {
  // A ref changes at once, whereas a second tap before the next render would still see the old
  // state.
  const busy = useRef(false)
  const whenOnTop = useWhenOnTop()
  const [hasJoined, setJoined] = useState(false)

  const once = (run: () => Promise<unknown>) => async () => {
    // The flag is shared, so create does nothing while join is running, and the other way round.
    if (busy.current) return
    busy.current = true
    const endLoading = showLoading()
    await run()
      .catch(failure => showToast(failureText(failure)))
      .finally(endLoading)
    busy.current = false
  }

  return {
    hasJoined,
    closeCoupons: () => setJoined(false),
    share() {
      if (!invite?.inviteId || !campaign) return showToast('邀请还没有准备好，请稍后再试')
      // A friend who shares passes on the initiator's id, so the link still belongs to the driver
      // who invited.
      const path = pages.club.invite({ userId: initiatorId ?? userId, inviteId: invite.inviteId })
      shareWeChatMiniProgram({ title: campaign.description, path, thumbImageUrl: campaign.logoUrl })
    },
    join: once(async () => {
      if (!invite) return
      try {
        // An answer without data counts as a failure too; the thrown text reaches the toast
        // through once.
        if (!(await dataOf(getjoinInvite({ inviteId: invite.inviteId })))) throw '助力失败'
        setJoined(true)
        trackEvent({ pointNameEn: 'INVITE_SUCCESS' })
      } finally {
        // After a failure as well, since the invitation may have ended or been completed in the
        // meantime.
        reload()
      }
    }),
    create: once(async () => {
      if (!userId || !campaign) return
      if (!(await dataOf(getInviteCreate({ userId, activityId: campaign.activityId })))) throw '创建失败'
      // The new page has no link in its parameters, so it shows the user's own invitation.
      whenOnTop(() => redirectTo(pages.club.invite()))
    }),
  }
}
