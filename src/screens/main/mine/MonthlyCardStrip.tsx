/*
 * Shows the monthly card strip within the header card. A guest sees a fixed invitation, a member
 * without card tickets sees nothing, and other members see their tickets and perhaps a price
 * button.
 */
import { pages } from '@/constants/pages'
import { useMemberLevel } from '@/models/memberLevel'
import { useSelector } from '@/models/useSelector'
import { navigateTo } from '@/platform/navigation'
import styles from './header.module.css'

/**
 * Exported because the banner in MineRightsPanel leads to the same page.
 */
export const openMonthlyCard = () => navigateTo(pages.club.monthlyCard())

export function MonthlyCardStrip() {
  const signedIn = useSelector(({ userModel }) => !!userModel.userInfo.userId)
  const { currentLevelName, vipMonthlyCardInfo: coupons } = useSelector(({ vipModel }) => vipModel.userVipInfo)
  const { level } = useMemberLevel()
  if (!signedIn)
    return (
      <div className={styles.strip}>
        <p>
          <strong>会员专享月卡</strong>
          <small>升级等级，臻享权益</small>
        </p>
      </div>
    )
  // Must come after the guest case, which shows its strip without looking at the tickets.
  if (!coupons.length) return null
  // A ticket with a number gets it appended: 洗车券 with 2 and 打蜡券 without one give 洗车券x2；打蜡券. The
  // price button is missing only if the price is undefined, so a price of 0 still shows.
  return (
    <div className={styles.strip}>
      <p>
        <strong>洗车{currentLevelName}用户专享</strong>
        <small>
          {coupons
            .map(({ ticketName, produceNum }) => (produceNum ? `${ticketName}x${produceNum}` : ticketName))
            .join('；')}
        </small>
      </p>
      {level?.price !== undefined && (
        <button type="button" onClick={openMonthlyCard}>
          <b>¥{level.price}</b>
          <span>去开通</span>
        </button>
      )}
    </div>
  )
}
