/*
 * Shows the points that a payment has earned, as a button that opens the member tab, with a note
 * that the account has the final number.
 */
import { IconAwardFilled, IconChevronRight, IconCirclesFilled } from '@tabler/icons-react'
import { enum_tab_type } from '@/constants/tabs'
import { gotoHomePage } from '@/models/homePage'
import { pointsEarned } from '@/running/receipt'
import styles from './complete.module.css'

export function EarnedPoints({ paid }: { paid?: number }) {
  // A missing payment counts as 0, and when that earns no points the whole block is left out.
  const points = pointsEarned(paid ?? 0)
  if (!points) return null
  return (
    <div className={styles.earned}>
      <button type="button" onClick={() => gotoHomePage(enum_tab_type.vip)}>
        <span>
          <IconAwardFilled aria-hidden />
          本次消费共获得
        </span>
        <span className={styles.points}>
          <b>{points}</b>
          <IconCirclesFilled aria-hidden />
          泡泡积分
          <IconChevronRight className={styles.arrow} aria-hidden />
        </span>
      </button>
      <p>
        <IconCirclesFilled aria-hidden />
        实际可累积的泡泡数量以最终记入账户的数量为准
      </p>
    </div>
  )
}
