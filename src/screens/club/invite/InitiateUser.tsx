/*
 * Shows how long an invitation still runs and who has helped so far, in a fixed row of places.
 */
import { IconUserFilled, IconUserPlus } from '@tabler/icons-react'
import type { IInviteRecord } from '@/api/activities'
import { Countdown } from './Countdown'
import styles from './invite.module.css'

/**
 * With one friend in userVOS the row is that friend and two empty places; a fourth friend wouldn't
 * be drawn.
 */
const SLOTS = 3

interface InitiateUserProps {
  invite: IInviteRecord
  onShare?: () => void
  onDownOver: () => void
}

/**
 * An empty place is a button only when onShare is given, otherwise a plain icon. A filled place is
 * never a button.
 */
export const InitiateUser = ({ invite: { userVOS, endTime }, onShare, onDownOver }: InitiateUserProps) => (
  <section className={styles.block}>
    <Countdown endTime={endTime} onDownOver={onDownOver} />
    <ul className={styles.friends}>
      {Array.from({ length: SLOTS }, (_, place) => userVOS[place]).map((friend, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list has a fixed number of places, some of them still empty
        <li key={place} className={friend ? styles.helper : undefined}>
          {friend || !onShare ? (
            <span>{friend ? <IconUserFilled aria-hidden /> : <IconUserPlus stroke={1.6} aria-hidden />}</span>
          ) : (
            <button type="button" aria-label="邀请好友" onClick={onShare}>
              <IconUserPlus stroke={1.6} aria-hidden />
            </button>
          )}
          {friend ? '匿名用户' : '待助力'}
        </li>
      ))}
    </ul>
  </section>
)
