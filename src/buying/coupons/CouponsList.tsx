/*
 * Lets the driver pick a coupon for an order, or none. The parent owns the choice and decides when
 * the dialog is there: each action goes up through a callback, and this component only keeps how
 * many cards are drawn. Coupons that can't be used stay in the list, behind the usable ones.
 */
import { useState } from 'react'
import { CouponCard } from '@/components/coupon/CouponCard'
import { idOf } from '@/components/coupon/couponState'
import { DialogModel } from '@/components/dialog/DialogModel'
import { PageHeader } from '@/components/header/PageHeader'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { pages } from '@/constants/pages'
import type { OrderCoupon } from '@/models/orderCoupon'
import { useSelector } from '@/models/useSelector'
import { showModal } from '@/platform/dialogs'
import { getDateFormat } from '@/utils/dates'
import { startOf } from './couponFit'
import styles from './couponsList.module.css'
import noCoupons from './noCoupons.svg'

interface CouponsListProps {
  coupons: OrderCoupon[]
  chosen?: OrderCoupon
  /**
   * Called without a coupon when the driver wants to use none.
   */
  chooseCoupon: (coupon?: OrderCoupon) => void
  couponListHide: () => void
  /**
   * Without it, the account line has no button for changing the account.
   */
  showedAutowashLogin?: () => void
}

const AT_A_TIME = 50

export function CouponsList({ coupons, chosen, chooseCoupon, couponListHide, ...account }: CouponsListProps) {
  // Long lists are drawn in steps: of 120 coupons 50 appear, then 100, then all, and the button
  // goes because 120 isn't more than 150.
  const [shown, show] = useState(AT_A_TIME)
  // Two filters keep the given order within each group and leave the parent's array as it is.
  const sorted = [...coupons.filter(({ isUsable }) => isUsable), ...coupons.filter(({ isUsable }) => !isUsable)]

  function choose(coupon: OrderCoupon) {
    // A start from startOf means that the coupon isn't valid yet: the driver is told the date, and
    // the choice stays as it was.
    const start = startOf(coupon)
    if (start) showModal(`此优惠券【${getDateFormat(start, 'Y-M-D')}】才能使用`)
    else chooseCoupon(coupon)
  }

  return (
    <DialogModel show position="bottom" bodyStyle={{ height: '100%' }} onRequestClose={couponListHide} label="优惠券">
      <div className={`column ${styles.page}`}>
        <PageHeader title="优惠券" onBack={couponListHide} />
        <div className={`scrolls ${styles.list}`}>
          <Account onChange={account.showedAutowashLogin} />
          {sorted.slice(0, shown).map(coupon => (
            <CouponCard
              key={idOf(coupon)}
              coupon={coupon}
              currentCoupon={chosen}
              isCheckType
              linkAddress={pages.main({ index: 0 })}
              click={() => choose(coupon)}
            />
          ))}
          {sorted.length > shown && (
            <button type="button" className={styles.more} onClick={() => show(shown + AT_A_TIME)}>
              加载更多优惠券
            </button>
          )}
          {sorted.length === 0 && <NoCoupons />}
        </div>
        <FootBar>
          {sorted.length > 0 ? (
            <Button look="quiet" onClick={() => chooseCoupon()}>
              不使用优惠券
            </Button>
          ) : (
            <Button onClick={couponListHide}>返回</Button>
          )}
        </FootBar>
      </div>
    </DialogModel>
  )
}

/**
 * Draws nothing until both user id and phone are known, so the line never appears without a
 * number.
 */
function Account({ onChange }: { onChange?: () => void }) {
  const { userId, phone } = useSelector(({ userModel }) => userModel.userInfo)
  if (!userId || !phone) return null
  return (
    <div className={styles.account}>
      <span>
        <strong>{phone}</strong>账户的优惠券
      </span>
      {onChange && (
        <button type="button" onClick={onChange}>
          切换账号
        </button>
      )}
    </div>
  )
}

const NoCoupons = () => (
  <div className={styles.none}>
    <img src={noCoupons} alt="" />
    <p>好可怜，还没有优惠券</p>
    <h2>查看原因</h2>
    <ul>
      <li>登录手机号与获取优惠的手机号是否一致</li>
      <li>特殊渠道派发的券，请前往获取渠道查看使用</li>
      <li>绑定车牌是否正确</li>
    </ul>
  </div>
)
