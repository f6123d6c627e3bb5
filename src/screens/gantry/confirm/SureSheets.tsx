/*
 * Gathers the sheets and dialogs that can cover the order screen. Some are opened by name through
 * the sheet property and closed with onClose. Others belong to the pay chain: they are open while
 * it waits for a reply, and each way out of them has to answer it.
 */
import { BindPlateDialog } from '@/buying/discounts/BindPlateDialog'
import { ChoiceSheets } from '@/buying/discounts/ChoiceSheets'
import { AvoidModePopup } from '@/machine/car/AvoidModePopup'
import { SafetyRemindPopup } from '@/machine/car/SafetyRemindPopup'
import { PointPasswordDialog } from '@/machine/order/PointPasswordDialog'
import { PayTypeSheet } from './PayTypeSheet'
import type { PayChain } from './usePayChain'
import type { SureOrder } from './useSureOrder'

interface SureSheetsProps {
  order: SureOrder
  chain: PayChain
  sheet?: string
  onClose: () => void
  onLogIn: () => void
}

export function SureSheets({ order, chain, sheet, onClose, onLogIn }: SureSheetsProps) {
  const { discounts, prices, avoidance, options, payType, money } = order
  const { plateOf, payment } = chain

  async function bind(plate: string) {
    // The chain gets the plate only after the binding has succeeded. Otherwise nothing is answered
    // here and the question stays open, so the driver can try again or put it off, which answers
    // 'later'.
    if (plateOf.subject && (await discounts.bindPlate(plateOf.subject, plate))) plateOf.answer(plate)
  }
  // The payment sheet is mounted only while its question is open, so a choice left in it is
  // forgotten the next time.
  return (
    <>
      <ChoiceSheets
        sheet={sheet}
        onClose={onClose}
        discounts={discounts}
        points={order.points}
        payType={payType}
        payTypeList={options}
        partnerPoints={money.partnerPoints}
        onLogIn={onLogIn}
      />
      <AvoidModePopup show={sheet === 'avoidance'} avoidance={avoidance} onClose={onClose} />
      <BindPlateDialog show={plateOf.isOpen} onCancel={() => plateOf.answer('later')} onOk={bind} />
      {payment.isOpen && (
        <PayTypeSheet
          options={options}
          payType={payType}
          total={prices.total}
          before={prices.initial}
          onClose={() => payment.answer()}
          onPay={type => {
            // The order is told the type before the answer lets the chain go on. Closing the sheet
            // answers with no type and leaves the order's choice as it was.
            order.choosePay(type)
            payment.answer(type)
          }}
        />
      )}
      <PointPasswordDialog {...chain.password.dialog} />
      <SafetyRemindPopup {...order.safety.popup} />
    </>
  )
}
