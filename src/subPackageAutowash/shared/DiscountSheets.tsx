/*
 * Offers the dialogs for wallet, coupons, rights, points and plate binding to any screen whose
 * order has the shape of ScreenOrder. The parent holds the name of the open sheet, and this
 * component only asks for it to be closed. What is chosen goes to the order's discounts or points,
 * and picking a wallet in the payment sheet buys at once.
 */
import { useState } from 'react'
import type { RightsItem } from '@/api/machineInfo'
import { enum_micro_pay } from '@/constants/payment'
import { CouponsList } from '@/wash/coupons/CouponsList'
import { BindPlateDialog } from '@/wash/order/BindPlateDialog'
import { PointsPopup } from '@/wash/order/PointsPopup'
import { RightsPopup } from '@/wash/order/RightsPopup'
import { walletOptions } from '@/wash/payment/payOptions'
import { SelectPayType } from '@/wash/payment/SelectPayType'
import type { ScreenOrder } from './orderScreen'
import type { Sheet } from './useOrderSheets'

interface DiscountSheetsProps {
  /** The open one. */
  sheet?: Sheet
  onClose: () => void
  order: ScreenOrder
  /** The right that needs a plate before it can pay. */
  toBind?: RightsItem
}

/** In which a driver settles how an order is paid, one at a time. */
export function DiscountSheets({ sheet, onClose, order, toBind }: DiscountSheetsProps) {
  // Shared by the payment sheet and the points popup, so both show the same wallet. It starts with
  // WXPAY_APP.
  const [payType, setPayType] = useState<number>(enum_micro_pay.WXPAY_APP)
  // An order without points has no points popup at all, even if that sheet is named.
  const { discounts, points } = order
  const { coupons, rights, prices } = discounts

  /** Closes the sheet first: what follows may open something of its own. */
  const closing =
    <Values extends unknown[]>(run: (...values: Values) => void) =>
    (...values: Values) => {
      // Must come before run: changing the plate, for one, may lead to another sheet, which a
      // later close would shut again.
      onClose()
      run(...values)
    }
  const pay = (type: number) => {
    // Kept for the next time the sheet opens; the purchase gets type directly, since payType still
    // has its old value in this call.
    setPayType(type)
    order.buy(type)
  }

  const bind = async (plate: string) => {
    // Closes only after the plate has been bound for the waiting right; a falsy result leaves the
    // dialog as it is.
    if (toBind && (await discounts.bindPlate(toBind, plate))) onClose()
  }

  // Choosing a coupon closes its sheet, while choosing a right or using points doesn't: those
  // popups stay until they call onClose. The payment sheet is also hidden while discounts are
  // being worked out, and returns without a new tap.
  return (
    <>
      <BindPlateDialog visible={sheet === 'bind'} onCancel={onClose} onOk={bind} />
      <SelectPayType
        // a plate that was read late may change the price
        show={sheet === 'payment' && order.state.discountsKnown}
        title="选择支付方式"
        configPayType={walletOptions}
        payType={payType}
        hidePayType={onClose}
        setPayType={closing(({ type }) => pay(type))}
      />
      {sheet === 'coupons' && (
        <CouponsList
          coupons={coupons.list}
          chosen={coupons.chosen}
          couponListHide={onClose}
          chooseCoupon={closing(coupons.choose)}
        />
      )}
      <RightsPopup
        visible={sheet === 'rights'}
        offered={rights.offered}
        current={rights.chosen}
        price={prices.initial}
        onClose={onClose}
        onChange={rights.choose}
        onEditCarNo={closing(discounts.changePlate)}
      />
      {points && (
        <PointsPopup
          visible={sheet === 'points'}
          supported={points.supported}
          used={points.used}
          prices={prices}
          payType={payType}
          payTypeList={walletOptions}
          onClose={onClose}
          onChange={points.use}
        />
      )}
    </>
  )
}
