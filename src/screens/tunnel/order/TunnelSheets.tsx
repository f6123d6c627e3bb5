/*
 * Holds the sheets and dialogs that lie over the order step. They stay mounted, and the single
 * value `sheet` tells them what to show, so opening one name replaces another. The password dialog
 * is the exception: it follows `order.password`, because paying calls for it and not a tap on a
 * row.
 */
import { ChoiceSheets } from '@/buying/discounts/ChoiceSheets'
import { SelectPayType } from '@/buying/payment/SelectPayType'
import { AvoidModePopup } from '@/machine/car/AvoidModePopup'
import { PointPasswordDialog } from '@/machine/order/PointPasswordDialog'
import type { TunnelOrder } from './useTunnelOrder'

export type TunnelSheet = 'coupons' | 'payment' | 'avoidance'

interface TunnelSheetsProps {
  order: TunnelOrder
  sheet?: TunnelSheet
  onClose: () => void
  onLogIn: () => void
}

export function TunnelSheets({ order, sheet, onClose, onLogIn }: TunnelSheetsProps) {
  const { avoidance, password } = order
  return (
    <>
      <ChoiceSheets
        sheet={sheet}
        onClose={onClose}
        discounts={order.discounts}
        payTypeList={order.options}
        onLogIn={onLogIn}
      />
      <SelectPayType
        show={sheet === 'payment'}
        title="选择支付方式"
        configPayType={order.options}
        payType={order.payType}
        hidePayType={onClose}
        setPayType={({ type }) => {
          // Picking a way needs no confirmation: it is stored, and the sheet closes through the
          // same `onClose` as a dismissal.
          order.choosePay(type)
          onClose()
        }}
      />
      <AvoidModePopup show={sheet === 'avoidance'} avoidance={avoidance} onClose={onClose} />
      <PointPasswordDialog {...password.dialog} />
    </>
  )
}
