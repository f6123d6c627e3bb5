/*
 * Lays the sheets for coupons, payment and roof avoidance over the order. The parent holds which
 * one is open; a chosen coupon or pay type goes to the order first, then onClose asks the parent
 * to close the sheet. The password dialog follows the order's own state instead, so it doesn't
 * depend on any sheet being open.
 */
import { CouponsList } from '@/wash/coupons/CouponsList'
import { AvoidModePopup } from '@/wash/machineWash/AvoidModePopup'
import { PointPasswordDialog } from '@/wash/machineWash/PointPasswordDialog'
import { SelectPayType } from '@/wash/payment/SelectPayType'
import type { TunnelOrder } from './useTunnelOrder'

export type OrderSheet = 'coupons' | 'payment' | 'avoidance'

interface OrderSheetsProps {
  order: TunnelOrder
  /** The open one. */
  sheet?: OrderSheet
  onClose: () => void
  /** The driver wants the coupons of another account. */
  onLogIn: () => void
}

/** In which the driver settles the order, one at a time. */
export function OrderSheets({ order, sheet, onClose, onLogIn }: OrderSheetsProps) {
  const { coupons, avoidance, password } = order
  return (
    <>
      {sheet === 'coupons' && (
        <CouponsList
          coupons={coupons.list}
          chosen={coupons.chosen}
          couponListHide={onClose}
          chooseCoupon={coupon => {
            // The order also forgets a pay type chosen by hand here, because the coupon changes
            // the price.
            coupons.choose(coupon)
            onClose()
          }}
          showedAutowashLogin={onLogIn}
        />
      )}
      <SelectPayType
        show={sheet === 'payment'}
        title="选择支付方式"
        configPayType={order.options}
        payType={order.payType}
        hidePayType={onClose}
        setPayType={({ type }) => {
          // This is the driver's wish; the order still settles it against the price and the
          // balance.
          order.choosePay(type)
          onClose()
        }}
      />
      <AvoidModePopup show={sheet === 'avoidance'} avoidance={avoidance} onClose={onClose} />
      <PointPasswordDialog {...password.dialog} />
    </>
  )
}
