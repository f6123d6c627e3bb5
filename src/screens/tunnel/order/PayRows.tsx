/*
 * Shows what the driver pays with: the coupon, the way to pay and the points, all read from the
 * shared `order`. Points are switched on and off right here, while coupons and ways to pay are
 * chosen in sheets that the parent opens. A guest sees a login button in place of the coupon row
 * and gets no points row. For a signed-in driver who pays in a partner's points, both the coupon
 * row and the points row are left out.
 */
import { IconChevronRight, IconHelpCircle } from '@tabler/icons-react'
import { Analytics } from '@/api/analytics'
import { getMicroCouponDiscountPrice } from '@/buying/coupons/couponDiscount'
import { isUpgrade } from '@/buying/coupons/couponFit'
import { RadioBtn } from '@/components/controls/RadioBtn'
import { Card } from '@/components/parts/Card'
import { ListRow } from '@/components/parts/ListRow'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { showModal } from '@/platform/dialogs'
import { priceText } from '@/utils/money'
import styles from './payRows.module.css'
import { pointsLine } from './pointsLine'
import type { TunnelOrder } from './useTunnelOrder'

interface PayRowsProps {
  order: TunnelOrder
  onShowCoupons: () => void
  onShowPayTypes: () => void
  onLogIn: (reopenCoupons: boolean) => void
}

/**
 * `signedIn` has three states here. While it is undefined the login button stays away, because
 * only a definite false means a guest, and the points row waits for a definite true.
 */
export function PayRows({ order, onShowCoupons, onShowPayTypes, onLogIn }: PayRowsProps) {
  const { options, payType, state, money } = order
  // Undefined if no way is chosen or the chosen one isn't among the options; the row then reads
  // 未选择.
  const current = options.find(({ type }) => type === payType)
  // if there is only one way to pay, its tip says why it can't be used
  const tip = (current ?? (options.length === 1 ? options[0] : undefined))?.tip
  // Passes true for `reopenCoupons`, as the driver was on the way to the coupons; the login from
  // the start bar passes false.
  function logIn() {
    onLogIn(true)
    Analytics.onEventObject('coupon_to_login', { mode: 'normal' })
  }
  return (
    <Card title="权益与支付">
      {state.signedIn === false ? (
        <button type="button" className={styles.coupon} onClick={logIn}>
          <span>
            智能洗车券<small>登录并同步</small>
            <IconChevronRight aria-hidden />
          </span>
          <em>查看优惠券</em>
        </button>
      ) : (
        !money.paysInPartnerPoints && <CouponRow order={order} onClick={onShowCoupons} />
      )}
      <div className={styles.rows}>
        {options.length > 0 && (
          <ListRow
            label="支付方式"
            value={
              <span className={styles.way}>
                {current?.value && <small>{current.value}</small>}
                {current && <current.icon stroke={1.8} style={{ color: current.tint }} aria-hidden />}
                {current ? <b>{current.title}</b> : '未选择'}
              </span>
            }
            onClick={onShowPayTypes}
          />
        )}
        {tip && <p className={styles.tip}>{tip}</p>}
        {state.signedIn && !money.paysInPartnerPoints && <PointsRow order={order} />}
      </div>
    </Card>
  )
}

/**
 * Sums up the coupons in one line. Text from an earlier answer stays visible while coupons load
 * again; the skeleton appears only if there is no data yet and nothing has settled.
 */
function CouponRow({ order: { mode, discounts, prices }, onClick }: { order: TunnelOrder; onClick: () => void }) {
  const { coupons } = discounts
  const { chosen, usable, settled, failed } = coupons
  // The 0 is needed if no coupon is usable, since `Math.max()` without arguments gives -Infinity.
  // With usable coupons worth 5 and 8 yuan `best` is 8, so a chosen coupon that takes off 5
  // doesn't get the mark 已选最优惠, but one that takes off 8 does.
  const best = Math.max(0, ...usable.map(coupon => getMicroCouponDiscountPrice(prices.initial, coupon)))
  // An upgrade coupon is described in words instead of an amount. Without a chosen coupon this
  // stays empty, and the next line falls back to the number of usable ones.
  const saved = chosen && (isUpgrade(chosen) ? '已使用模式升级券' : `${priceText(prices.byCoupon)}元`)
  const text = failed ? '加载失败，点击重试' : mode ? (saved ?? `有${usable.length}张可用`) : '--'
  // After a failed load the tap loads the coupons again instead of opening the sheet, as the text
  // promises.
  return (
    <button type="button" className={styles.coupon} onClick={failed ? coupons.reload : onClick}>
      <span>
        {chosen ? '优惠券抵扣' : '优惠券'}
        {settled || coupons.data ? <b>{text}</b> : <Skeleton width={64} />}
        <IconChevronRight aria-hidden />
      </span>
      {chosen && (
        <span className={styles.chosen}>
          {chosen.logo && <img src={chosen.logo} alt="" />}
          {chosen.ticketName}
          {prices.byCoupon >= best && <i>已选最优惠</i>}
        </span>
      )}
    </button>
  )
}

const explainPoints = () =>
  showModal({
    title: '积分使用规则',
    content: '20积分抵用1元，40积分抵用2元，100积分抵用5元，200积分抵用10元，不满该积分区间的不做抵扣。',
    confirmText: '知道了',
    showCancel: false,
  })

/**
 * The box is ticked only if points are both wanted and usable. `points.used` may therefore stay
 * true while, say, nothing is due, and the tick comes back once points can be used again. After a
 * failed load the row can still be pressed although it isn't usable, because the press then means
 * a retry.
 */
function PointsRow({ order: { mode, points, prices } }: { order: TunnelOrder }) {
  const { text, isUsable } = mode ? pointsLine(points, prices) : { text: '--', isUsable: false }
  return (
    <div className={styles.points}>
      {/* biome-ignore lint/a11y/useSemanticElements: the whole row is the choice */}
      <button
        type="button"
        role="checkbox"
        aria-checked={points.used && isUsable}
        disabled={!isUsable && !points.failed}
        onClick={() => (points.failed ? points.reload() : points.use(!points.used))}
      >
        <span className={isUsable ? styles.usable : undefined}>{points.settled ? text : <Skeleton width={120} />}</span>
        <small>可用积分{points.owned}</small>
        <RadioBtn active={points.used && isUsable} disabled={!isUsable} />
      </button>
      <button type="button" className={styles.help} aria-label="积分使用规则" onClick={explainPoints}>
        <IconHelpCircle stroke={1.8} aria-hidden />
      </button>
    </div>
  )
}
