/*
 * Shows the sheet that `sheet` names, for coupons, rights or points, and nothing for another
 * value. What is offered and chosen comes from the order's discounts and points, and choices go
 * straight back to them, so no state of the order is held here.
 */
import type { PartnerPoints } from '@/api/partnerPayments'
import { CouponsList } from '../coupons/CouponsList'
import type { PayTypeOption } from '../payment/payOptions'
import { PointsPopup } from './PointsPopup'
import { RightsPopup } from './RightsPopup'
import type { OrderDiscounts } from './useOrderDiscounts'
import type { OrderPoints } from './useOrderPoints'

interface ChoiceSheetsProps {
  sheet?: string
  onClose: () => void
  discounts: OrderDiscounts
  /**
   * Without points the name 'points' opens nothing.
   */
  points?: OrderPoints
  payType?: number
  payTypeList: PayTypeOption[]
  partnerPoints?: PartnerPoints | null
  onLogIn?: () => void
}

/**
 * `pay` collects payType and payTypeList, which only the points popup needs.
 */
export function ChoiceSheets({ sheet, onClose, discounts, points, partnerPoints, onLogIn, ...pay }: ChoiceSheetsProps) {
  // While `rights.data` is missing, the rights popup gets a text that tells a failure from
  // loading. Once there is data it gets undefined and falls back on its own text for an empty
  // list.
  const { coupons, rights, prices } = discounts
  return (
    <>
      {sheet === 'coupons' && (
        <CouponsList
          coupons={coupons.list}
          chosen={coupons.chosen}
          couponListHide={onClose}
          chooseCoupon={coupon => {
            onClose()
            coupons.choose(coupon)
          }}
          showedAutowashLogin={onLogIn}
        />
      )}
      {sheet === 'rights' && (
        <RightsPopup
          offered={rights.offered}
          none={rights.data ? undefined : rights.failed ? '加载失败' : '加载中...'}
          current={rights.chosen}
          price={prices.initial}
          onClose={onClose}
          onChange={rights.choose}
          onEditCarNo={right => {
            // The sheet closes first; changePlate then takes over with the right whose link was
            // tapped.
            onClose()
            discounts.changePlate(right)
          }}
        />
      )}
      {points && sheet === 'points' && (
        <PointsPopup
          supported={points.supported}
          used={points.used}
          pointRule={points.paid.pointRule}
          prices={prices}
          rightsType={rights.chosen?.payType}
          yjPoint={partnerPoints}
          onClose={onClose}
          onChange={points.use}
          {...pay}
        />
      )}
    </>
  )
}
