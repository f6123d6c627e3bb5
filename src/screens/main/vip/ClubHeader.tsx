/*
 * Shows the member's avatar, name, days of membership and bubbles at the top of the club tab. The
 * day is passed in by the parent, while the rest comes from the shared models. A tap on the avatar
 * or the name opens the account page.
 */
import { Bubbles } from '@/components/parts/Bubbles'
import { Avatar } from '@/components/user/Avatar'
import { pages } from '@/constants/pages'
import { useBubbles } from '@/models/memberLevel'
import { useSelector } from '@/models/useSelector'
import { navigateTo } from '@/platform/navigation'
import { displayName } from '../mine/belongings'
import styles from './header.module.css'

/**
 * Until the day has been loaded it is undefined, and a dash stands in its place.
 */
export function ClubHeader({ day }: { day?: number }) {
  const { nickname, phone } = useSelector(({ userModel }) => userModel.userInfo)
  return (
    <header className={styles.header}>
      <button type="button" className={styles.self} onClick={() => navigateTo(pages.account.info())}>
        <span className={styles.avatar}>
          <Avatar />
        </span>
        <span>
          <strong>Hi，{displayName(nickname, phone)}</strong>
          <small>今天是你成为Vel家人的第{day ?? '-'}天</small>
        </span>
      </button>
      <span className={styles.balance}>
        <Bubbles amount={useBubbles()} />
      </span>
    </header>
  )
}
