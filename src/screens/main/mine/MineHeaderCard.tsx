/*
 * Draws the top of the member's own screen: a ground and a card styled by the member level, the
 * name or a greeting, then the points and the monthly card strip. What appears depends on userId
 * from the store and on isUnknown from the parent. While the login is still open, a skeleton
 * stands in for the name and no login button is offered. With a userId, the member centre button
 * and the points row join in. Taps on the person and on the login button both pass through logIn,
 * which also reports the click.
 */
import { useEffect } from 'react'
import { Analytics } from '@/api/analytics'
import { GradientView } from '@/components/pictures/GradientView'
import { pictured } from '@/components/pictures/pictured'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { Avatar } from '@/components/user/Avatar'
import { pages } from '@/constants/pages'
import { useMemberLevel } from '@/models/memberLevel'
import { reportEvent } from '@/models/reportEvent'
import { useSelector } from '@/models/useSelector'
import { withDriver } from '@/models/withDriver'
import { navigateTo } from '@/platform/navigation'
import { afterPaint } from '@/platform/timing'
import { useThrottle } from '@/utils/useThrottle'
import { displayName } from './belongings'
import card from './card.svg'
import styles from './header.module.css'
import { MonthlyCardStrip } from './MonthlyCardStrip'
import { PointsRow } from './PointsRow'

/**
 * The last choice for the ground, used when the look brings neither a picture nor a gradient.
 */
const SILVER = 'linear-gradient(109deg, #CBC9C9 0%, #DCDCDC 50%, #B7B5B5 100%)'

/**
 * The event depends on the user: with a userId it is header_setting, without one header_login, and
 * the two go out through different reporters.
 */
const report = (userId: unknown, vdl_type: 'show' | 'click') =>
  userId ? reportEvent('header_setting', { vdl_type }) : Analytics.onEventObject('header_login', { vdl_type })

export function MineHeaderCard({ isUnknown }: { isUnknown: boolean }) {
  const { userId, nickname, phone } = useSelector(({ userModel }) => userModel.userInfo)
  const levelName = useSelector(({ vipModel }) => vipModel.userVipInfo.currentLevelName)
  const { look } = useMemberLevel()
  // Runs again when userId changes, so a guest who logs in here causes a header_login show and
  // later a header_setting show.
  useEffect(() => afterPaint(() => report(userId, 'show')), [userId])

  // The default does nothing, for the login button that only wants a login. Handlers must wrap the
  // call as () => logIn(), or the click event would arrive as thenRun.
  function logIn(thenRun = () => {}) {
    withDriver(thenRun)
    // Uses the userId of this render, so a click that starts a login still counts as header_login.
    report(userId, 'click')
  }
  const openSelf = useThrottle(() => logIn(() => navigateTo(pages.account.info())))

  return (
    <header className={styles.header} style={{ color: look.color ?? '#222' }}>
      {look.cardTopBg ? (
        <div className={styles.ground} style={pictured(look.cardTopBg)} />
      ) : (
        <GradientView className={styles.ground} color={look.topGradient ?? SILVER} />
      )}
      <div className={styles.card}>
        <div className={styles.picture} style={pictured(look.cardBg ?? card)} />
        <div className={styles.person}>
          <button type="button" className={styles.self} onClick={openSelf}>
            <span className={styles.avatar}>
              <Avatar />
            </span>
            <span className={styles.names}>
              <strong>{isUnknown ? <Skeleton width={96} /> : userId ? displayName(nickname, phone) : 'Hello！'}</strong>
              {!!userId && levelName && <small>{levelName}</small>}
            </span>
          </button>
          {!!userId && (
            <button
              type="button"
              className={styles.action}
              style={{ background: look.cardBtnBg ?? '#797979', color: look.cardBtnColor ?? '#fff' }}
              onClick={() => navigateTo(pages.club.level())}
            >
              会员中心
            </button>
          )}
          {!userId && !isUnknown && (
            <button type="button" className={`${styles.action} ${styles.login}`} onClick={() => logIn()}>
              登录注册
            </button>
          )}
        </div>
        {!!userId && <PointsRow />}
        <MonthlyCardStrip />
      </div>
    </header>
  )
}
