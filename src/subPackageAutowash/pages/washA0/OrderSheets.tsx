import { useState } from 'react'
import { ModalCard } from '@/components/dialog/ModalCard'
import { enum_micro_pay } from '@/constants/payment'
import { CouponsList } from '@/wash/CouponsList'
import { walletOptions } from '@/wash/payOptions'
import { RightsPopup } from '@/wash/RightsPopup'
import { SelectPayType } from '@/wash/SelectPayType'
import { chooseCoupon, chooseRight } from '../../shared/orderDiscounts'
import { PlatePhotoExample } from './PlatePhotoExample'
import type { useRobotOrder } from './useRobotOrder'

export type Sheet = 'coupons' | 'rights' | 'payment' | 'photo' | 'info'

interface OrderSheetsProps {
  /** The open one. */
  sheet?: Sheet
  onClose: () => void
  order: ReturnType<typeof useRobotOrder>
}

/** What opens over the order screen, one at a time. */
export function OrderSheets({ sheet, onClose, order }: OrderSheetsProps) {
  const [payType, setPayType] = useState<number>(enum_micro_pay.WXPAY_APP)
  const { discounts, wash } = order
  const minutes = wash?.washSetDefaultTime ?? ''

  /** Closes the sheet first: what follows may open something of its own. */
  const closing =
    <Values extends unknown[]>(run: (...values: Values) => void) =>
    (...values: Values) => {
      onClose()
      run(...values)
    }
  const pay = (type: number) => {
    setPayType(type)
    order.order(type)
  }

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
      <SelectPayType
        show={sheet === 'payment'}
        title="选择支付方式"
        configPayType={walletOptions}
        payType={payType}
        hidePayType={onClose}
        setPayType={closing(({ type }) => pay(type))}
      />
      {sheet === 'coupons' && <CouponsList couponListHide={onClose} chooseCoupon={closing(chooseCoupon)} />}
      <RightsPopup
        visible={sheet === 'rights'}
        onClose={onClose}
        onChange={chooseRight}
        onEditCarNo={closing(discounts.changePlate)}
      />
    </>
  )
}
