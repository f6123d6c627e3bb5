/*
 * Shows the two kinds of rights side by side, with the monthly card's banner below. Each half is a
 * Right, which picks its texts and targets from the state of its own right: still unknown, absent
 * or present. Taps go through jump, so a guest is led to the login first.
 */
import { IconCar } from '@tabler/icons-react'
import type { IUserEquity } from '@/api/rights'
import { AppImage } from '@/components/pictures/AppImage'
import { useMemberLevel } from '@/models/memberLevel'
import { useSelector } from '@/models/useSelector'
import { jump } from './jump'
import { openMonthlyCard } from './MonthlyCardStrip'
import styles from './mine.module.css'

/**
 * Undefined and null differ here: undefined leaves out the action button, while null shows it as
 * an offer to buy.
 */
interface MineRightsPanelProps {
  selfWash?: IUserEquity | null
  smooth?: IUserEquity | null
}

const listOf = (type: number) => `/subPackageMycenter/pages/rightList/index?type=${type}`

/** The rights that last longest, and the monthly card. */
export function MineRightsPanel({ selfWash, smooth }: MineRightsPanelProps) {
  // An empty list and a missing one both count as no card. The banner also needs a picture from
  // the member level.
  const hasCard = useSelector(({ vipModel }) => !!vipModel.userVipInfo.vipMonthlyCardInfo?.length)
  const { level } = useMemberLevel()
  // Self-wash rights lead to their list from both buttons, whereas a smooth right is used on the
  // map page.
  return (
    <section className={styles.card}>
      <div className={styles.halves}>
        <Right title="自助洗权益" right={selfWash} list={listOf(2)} use={listOf(2)} />
        <Right title="畅洗权益" right={smooth} list={listOf(1)} use="/pages/homepage/mapNav?washSmooth=true" />
      </div>
      {hasCard && level?.vipBannerUrl && (
        <button type="button" className={styles.banner} aria-label="会员月卡" onClick={openMonthlyCard}>
          <AppImage src={level.vipBannerUrl} />
        </button>
      )}
    </section>
  )
}

interface RightProps {
  title: string
  right?: IUserEquity | null
  list: string
  /** Where a right that the driver has leads. */
  use: string
}

/**
 * A right with an id and 12 remaining days shows 12, says 去查看 and leads to `use`. With null the
 * number is a dash, the button says 去购买 and leads to the mall. The cover button that opens the
 * list exists only where there is an id.
 */
function Right({ title, right, list, use }: RightProps) {
  const { look } = useMemberLevel()
  return (
    <div className={styles.half}>
      {right?.id && <button type="button" className={styles.cover} aria-label={title} onClick={() => jump(list)} />}
      <p className={styles.title}>
        {title}
        {right?.carNo && (
          <small className={styles.plate}>
            <IconCar aria-hidden />
            {right.carNo}
          </small>
        )}
      </p>
      <div className={styles.amount}>
        <p>
          <b>{right?.remainDays ?? '-'}</b>天
        </p>
        {right !== undefined && (
          <button
            type="button"
            style={{ color: look.btnColor ?? '#464646' }}
            onClick={() => jump(right?.id ? use : '/subPackageMall/pages/mail/index')}
          >
            {right?.remainDays ? '去查看' : '去购买'}
          </button>
        )}
      </div>
    </div>
  )
}
