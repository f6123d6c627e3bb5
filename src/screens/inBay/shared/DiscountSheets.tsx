/*
 * Holds the sheets with which a driver binds a plate, picks a way to pay or chooses discounts
 * before an order. The caller's sheet value decides which one is open, and the chosen way to pay
 * is kept here because the payment and choice sheets share it.
 */
import { useState } from 'react'
import type { RightsItem } from '@/api/machineInfo'
import { BindPlateDialog } from '@/buying/discounts/BindPlateDialog'
import { ChoiceSheets } from '@/buying/discounts/ChoiceSheets'
import { walletOptions } from '@/buying/payment/payOptions'
import { SelectPayType } from '@/buying/payment/SelectPayType'
import { enum_micro_pay } from '@/constants/payment'
import type { ScreenOrder } from './orderScreen'
import type { Sheet } from './useInBaySheet'

interface DiscountSheetsProps {
  sheet?: Sheet
  onClose: () => void
  order: ScreenOrder
  /**
   * The right that waits for a plate. Without it, confirming the bind dialog does nothing.
   */
  toBind?: RightsItem
}

export function DiscountSheets({ sheet, onClose, order, toBind }: DiscountSheetsProps) {
  const [payType, setPayType] = useState<number>(enum_micro_pay.WXPAY_APP)
  const { discounts, points } = order

  /** Closes the sheet first, because the next step may open something over the page. */
  const closing =
    <Values extends unknown[]>(run: (...values: Values) => void) =>
    (...values: Values) => {
      onClose()
      run(...values)
    }
  // The type is handed straight to buy, because the new state can't be read before the next
  // render.
  const pay = (type: number) => {
    setPayType(type)
    order.buy(type)
  }

  const bind = async (plate: string) => {
    // The dialog stays open if binding doesn't succeed, so the plate can be corrected and sent
    // again.
    if (toBind && (await discounts.bindPlate(toBind, plate))) onClose()
  }

  return (
    <>
      <BindPlateDialog show={sheet === 'bind'} onCancel={onClose} onOk={bind} />
      <SelectPayType
        // a plate that is recognised late may still change the price
        show={sheet === 'payment' && order.state.discountsKnown && order.state.machine !== 'unknown'}
        title="选择支付方式"
        configPayType={walletOptions}
        payType={payType}
        hidePayType={onClose}
        setPayType={closing(({ type }) => pay(type))}
      />
      <ChoiceSheets
        sheet={sheet}
        onClose={onClose}
        discounts={discounts}
        points={points}
        payType={payType}
        payTypeList={walletOptions}
      />
    </>
  )
}
