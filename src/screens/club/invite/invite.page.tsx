/*
 * Puts together the invitation page from the state that useInvite loads and the actions of
 * useInviteActions. The view decides nearly everything: the headline, whether prizes or the
 * running invitation are shown, and which actions are on offer. Actions get the invitation's
 * reload, and so does the countdown, so the page can fetch its state afresh once time has run out.
 */
import { IconChevronRight } from '@tabler/icons-react'
import { useState } from 'react'
import type { IInvitePrizes } from '@/api/activities'
import { CustomLogo } from '@/components/parts/CustomLogo'
import { StateView } from '@/components/parts/StateView'
import { settings } from '@/constants/settings'
import { showToast } from '@/platform/dialogs'
import { navigateToWeb } from '@/platform/navigation'
import friends from './friends.svg'
import { InitiateUser } from './InitiateUser'
import { InviteCoupons } from './InviteCoupons'
import { AssistModal, CouponsModal } from './InviteModals'
import styles from './invite.module.css'
import type { InviteView } from './inviteView'
import { prizesOf } from './prizes'
import { SuccessCoupons } from './SuccessCoupons'
import { useInvite } from './useInvite'
import { useInviteActions } from './useInviteActions'

const openRules = () => navigateToWeb(`${settings.webOrigin}/active/invite/rule.html`)

/** The driver who invites and the friends who are invited open the same page and see different things. */
export default function InviteNewerPage() {
  const { userId, link, invitation, prizes } = useInvite()
  const { campaign, invite, view, reason } = invitation.data ?? {}
  const actions = useInviteActions({
    userId,
    initiatorId: link?.userId,
    campaign,
    invite,
    reload: invitation.reload,
  })
  // Closing the packet lasts as long as this page stays mounted. The driver can still help
  // afterwards with the button in InviteCoupons.
  const [isPacketClosed, closePacket] = useState(false)
  // inviteReward goes to the one who invites and invitedReward to those who help, so only the
  // helped view lists the second as prizes won.
  const forStarter = prizesOf(prizes?.inviteReward)
  const forHelpers = prizesOf(prizes?.invitedReward)

  // Data is checked before failure, so a failed reload doesn't replace a page that still has its
  // data.
  if (!invitation.data)
    return invitation.failed ? (
      <StateView cause={invitation} title="活动加载失败" />
    ) : (
      <div className="ring" role="progressbar" aria-label="加载中" />
    )
  // Without an invitation or view there is only a reason to show. Starting one's own is offered
  // only if there is a campaign and the page was opened from a link.
  if (!invite || !view)
    return (
      <StateView
        cause="empty"
        title={reason ?? '活动暂不可用'}
        action={campaign && link ? { text: '我也要发起助力', run: actions.create } : undefined}
      />
    )
  // This picks the layout more than the outcome: friendExpired takes it too, though its headline
  // says the invitation failed.
  const hasWon = view === 'complete' || view === 'helped' || view.startsWith('friend')
  // The help button joins only in the open view. In the refused view it shows the reason as a
  // toast instead, and sharing from an empty place is limited to running and open.
  return (
    <div className={styles.page}>
      <Headline view={view} prizes={prizes} />
      {hasWon ? (
        <SuccessCoupons prizes={view === 'helped' ? forHelpers : forStarter} view={view} onCreate={actions.create} />
      ) : (
        <>
          <InviteCoupons
            reward={prizes?.inviteReward}
            view={view}
            reason={reason}
            onCreate={actions.create}
            onHelp={view === 'open' ? actions.join : () => showToast(reason)}
            onShare={actions.share}
          />
          <InitiateUser
            invite={invite}
            onShare={view === 'running' || view === 'open' ? actions.share : undefined}
            onDownOver={invitation.reload}
          />
        </>
      )}
      <CustomLogo />
      <AssistModal
        show={view === 'open' && !isPacketClosed}
        prizes={forHelpers}
        onReceive={actions.join}
        onClose={() => closePacket(true)}
      />
      <CouponsModal
        show={actions.hasJoined}
        prizes={forHelpers}
        endTime={invite.endTime}
        onClose={actions.closeCoupons}
      />
    </div>
  )
}

/**
 * Views without an entry have no outcome yet to announce, or have expired; Headline then shows the
 * campaign's terms, with '-' for numbers that aren't there.
 */
const outcomes: Partial<Record<InviteView, [title: string, text?: string]>> = {
  complete: ['助力成功', '优惠券已到账！'],
  helped: ['助力成功', '优惠券已到账！'],
  friendComplete: ['助力成功!'],
  friendExpired: ['助力失败！'],
}

function Headline({ view, prizes }: { view: InviteView; prizes?: IInvitePrizes | null }) {
  const [title, text] = outcomes[view] ?? []
  return (
    <header>
      <button type="button" onClick={openRules}>
        活动规则
        <IconChevronRight aria-hidden />
      </button>
      <div>
        {title ? (
          <>
            <h2>{title}</h2>
            {text && <p>{text}</p>}
          </>
        ) : (
          <>
            <h2>{prizes?.userNum ?? '-'}人助力</h2>
            <p>
              夜间洗车低至<b>2</b>元
            </p>
            <small>限新用户或{prizes?.dayNum ?? '-'}天以上未洗车好友助力</small>
          </>
        )}
      </div>
      <img src={friends} alt="" />
    </header>
  )
}
