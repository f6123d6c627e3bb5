/*
 * Holds the dialogs of the robot order page and ties their answers to the order. The parent owns
 * which sheet is open and passes its name; each dialog compares that name with its own. Choices go
 * back through the order's discounts or its buy, mostly after the sheet has been closed.
 */
import { useState } from 'react'
import type { RightsItem } from '@/api/machineInfo'
import { ModalCard } from '@/components/dialog/ModalCard'
import { enum_micro_pay } from '@/constants/payment'
import { CouponsList } from '@/wash/coupons/CouponsList'
import { BindPlateDialog } from '@/wash/order/BindPlateDialog'
import { RightsPopup } from '@/wash/order/RightsPopup'
import { walletOptions } from '@/wash/payment/payOptions'
import { SelectPayType } from '@/wash/payment/SelectPayType'
import { PlatePhotoExample } from './PlatePhotoExample'
import type { Sheet } from './useOrderSheets'
import type { RobotOrder } from './useRobotOrder'

interface OrderSheetsProps {
  /** The open one. */
  sheet?: Sheet
  onClose: () => void
  order: RobotOrder
  /** The right that needs a plate before it can pay. */
  toBind?: RightsItem
}

/** What opens over the order screen, one at a time. */
export function OrderSheets({ sheet, onClose, order, toBind }: OrderSheetsProps) {
  // Lives here rather than in the payment sheet, so the wallet picked last is still marked when
  // the sheet opens again.
  const [payType, setPayType] = useState<number>(enum_micro_pay.WXPAY_APP)
  const { discounts, wash } = order
  const { coupons, rights, prices } = discounts
  const minutes = wash?.washSetDefaultTime ?? ''

  /** Closes the sheet first: what follows may open something of its own. */
  const closing =
    <Values extends unknown[]>(run: (...values: Values) => void) =>
    (...values: Values) => {
      // In the other order, onClose would wipe out a sheet that run has just opened, as both set
      // the same value in the parent.
      onClose()
      run(...values)
    }
  const pay = (type: number) => {
    // The new state is visible only from the next render, so buy is given the type itself and not
    // payType.
    setPayType(type)
    order.buy(type)
  }

  const bind = async (plate: string) => {
    // The dialog stays open when bindPlate yields a falsy result, so the driver can try another
    // plate. Without a right to bind, nothing happens.
    if (toBind && (await discounts.bindPlate(toBind, plate))) onClose()
  }

  // The coupon list is mounted only while open; the other dialogs stay in place and are told by a
  // flag. If discountsKnown turns false, the payment sheet hides but remains the open one, and
  // shows again once the discounts are known.
  return (
    <>
      <ModalCard
        showModal={sheet === 'info'}
        title="提示"
        info={`单次洗车${minutes}分钟，超出${minutes}分钟将按1元/每分钟收取工位占用费`}
        confirmFn={onClose}
        hideFn={onClose}
      />
      <PlatePhotoExample isOpen={sheet === 'photo'} onClose={onClose} onSubmit={closing(order.photographPlate)} />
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
    </>
  )
}
