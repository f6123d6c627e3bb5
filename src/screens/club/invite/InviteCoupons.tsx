/*
 * Shows the coupon the inviter can win, with the one action that fits the current view: share
 * while running, start again once expired, or help when open or refused. A view outside these gets
 * no button.
 */
import { IconShare3 } from '@tabler/icons-react'
import type { IInvitePrizes } from '@/api/activities'
import { Button } from '@/components/parts/Button'
import styles from './invite.module.css'
import type { InviteView } from './inviteView'

interface InviteCouponsProps {
  reward?: IInvitePrizes['inviteReward']
  view: InviteView
  reason?: string
  onCreate: () => void
  onHelp: () => void
  onShare: () => void
}

export function InviteCoupons({ reward, view, reason, onCreate, onHelp, onShare }: InviteCouponsProps) {
  // Only the first coupon of the reward is shown, and it may be missing while the reward is.
  const coupon = reward?.ticketTemplateDetailVOList[0]
  // A worth without yuan shows as '-', but an amount of 0 stays 0 because ?? replaces only null
  // and undefined.
  const worth = (coupon && 'yuan' in coupon.worth ? coupon.worth.yuan : undefined) ?? '-'
  return (
    <section className={styles.block}>
      <span className={styles.corner}>立洗券</span>
      {view === 'expired' && <span className={styles.stamp}>已过期</span>}
      <p className={styles.worth}>
        <b>{worth}</b>元
      </p>
      <p>用后{worth}元洗车券</p>
      {view === 'running' && (
        <Button onClick={onShare}>
          <IconShare3 stroke={1.8} aria-hidden />
          去喊好友
        </Button>
      )}
      {view === 'expired' && (
        <Button onClick={onCreate}>
          <IconShare3 stroke={1.8} aria-hidden />
          再次发起助力
        </Button>
      )}
      {(view === 'open' || view === 'refused') && (
        <Button onClick={onHelp} note={reason}>
          帮忙助力
        </Button>
      )}
      {!!coupon?.days && <small>领券后{coupon.days}日内可用</small>}
    </section>
  )
}
