/*
 * Chooses between three cards by the user's id: a blank one while the id is undefined, one for
 * guests, and one for a driver who is logged in. The driver's card takes its name, bubbles,
 * coupons and colours from the shared models, and only the strip picture from the operator's list.
 */
import { IconChevronRight, IconTicket, IconUserCircle } from '@tabler/icons-react'
import { Bubbles } from '@/components/parts/Bubbles'
import { AppImage } from '@/components/pictures/AppImage'
import { pictured } from '@/components/pictures/pictured'
import { Avatar } from '@/components/user/Avatar'
import { pages } from '@/constants/pages'
import { useBubbles, useMemberLevel } from '@/models/memberLevel'
import { useSelector } from '@/models/useSelector'
import type { Jump } from './jump'
import { BlankUserCard, Strip } from './outlineParts'
import { Kind, ofKind, type Resources } from './resources'
import styles from './user.module.css'

interface DriverProps {
  bannerList?: Resources
  onJump: Jump
}

interface HomeUserCardProps extends DriverProps {
  offline: boolean
}

const SHORT_NAME = 6
const CUT_NAME = 7

/**
 * The spread splits the name by code points, so an emoji made of two UTF-16 units isn't cut in
 * half. A name of 6 is shown whole with a comma; one of 9 is cut to 7 with three dots and gets the
 * long style. An empty nickname falls back to the 5 characters of the default.
 */
function greeting(nickname?: string) {
  const name = [...(nickname || 'Vel家人')]
  return name.length > SHORT_NAME
    ? { text: `${name.slice(0, CUT_NAME).join('')}...`, isLong: true }
    : { text: `${name.join('')}，`, isLong: false }
}

export function HomeUserCard({ offline, ...rest }: HomeUserCardProps) {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  // When offline the id may never arrive, so the guest card is shown instead of waiting on the
  // blank one.
  if (userId === undefined && !offline) return <BlankUserCard />
  return userId ? <Driver {...rest} /> : <Guest onJump={rest.onJump} />
}

const Guest = ({ onJump }: Pick<DriverProps, 'onJump'>) => (
  <button type="button" className={`${styles.card} ${styles.guest}`} onClick={() => onJump(pages.login())}>
    <IconUserCircle stroke={1.3} aria-hidden />
    <span>
      <b>您好，欢迎来洗车</b>
      <small>登录后查看泡泡和好礼券</small>
    </span>
    <em>登录</em>
  </button>
)

function Driver({ bannerList, onJump }: DriverProps) {
  const nickname = useSelector(({ userModel }) => userModel.userInfo.nickname)
  const bubbles = useBubbles()
  // Zero has its own text, while an unknown count shows '--'.
  const coupons = useSelector(({ couponModel }) => couponModel.unUsedCouponCount)
  const { look } = useMemberLevel()
  const { text, isLong } = greeting(nickname)
  // Entries without a picture are passed over. An undefined list draws the placeholder strip, and
  // a list without a usable entry draws no strip at all, which is why the page passes an empty
  // list after a failure.
  const strip = ofKind(bannerList, Kind.strip)?.find(({ pictureUrl }) => pictureUrl)
  return (
    <div className={styles.card}>
      <div className={styles.driver} style={{ color: look.color ?? '#222' }}>
        <button
          type="button"
          className={styles.avatar}
          aria-label="个人信息"
          onClick={() => onJump(pages.account.info())}
        >
          <Avatar />
        </button>
        <p className={isLong ? styles.long : undefined}>
          {text}
          <Bubbles amount={bubbles} />
        </p>
        <button
          type="button"
          className={styles.coupons}
          style={pictured(look.homeImg)}
          onClick={() => onJump(pages.account.coupons())}
        >
          <IconTicket stroke={1.6} aria-hidden />
          {coupons === 0 ? '暂无好礼券' : `${coupons ?? '--'}张好礼券`}
          <IconChevronRight stroke={1.8} aria-hidden />
        </button>
      </div>
      {!bannerList && <Strip />}
      {strip && (
        <AppImage
          className={styles.strip}
          src={strip.pictureUrl}
          alt={strip.name}
          onClick={strip.jumpKeyWord ? () => onJump(strip.jumpKeyWord) : undefined}
        />
      )}
    </div>
  )
}
