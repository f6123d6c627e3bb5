/*
 * Mounts the sheets and dialogs of the order page, which open in two ways. Those that belong to a
 * row open by the name in `sheet`; the others open when the pay chain or the safety check asks
 * something. An answer given here settles the question on which the chain is waiting.
 */
import { AvoidModePopup } from '@/wash/machineWash/AvoidModePopup'
import { PointPasswordDialog } from '@/wash/machineWash/PointPasswordDialog'
import { SafetyRemindPopup } from '@/wash/machineWash/SafetyRemindPopup'
import { BindPlateDialog } from '@/wash/order/BindPlateDialog'
import { ChoiceSheets } from '@/wash/order/ChoiceSheets'
import { PayTypeSheet } from './PayTypeSheet'
import type { PayChain } from './usePayChain'
import type { SureOrder } from './useSureOrder'

interface SureSheetsProps {
  order: SureOrder
  chain: PayChain
  /** The open one of those that a row opens. */
  sheet?: string
  /**
   * Closes what a row opened; the chain's questions end by being answered instead.
   */
  onClose: () => void
  onLogIn: () => void
}

/** Everything that opens over the order. */
export function SureSheets({ order, chain, sheet, onClose, onLogIn }: SureSheetsProps) {
  const { discounts, prices, avoidance, options, payType, money } = order
  const { plateOf, payment } = chain

  // Answers only once the plate is bound, so a refused binding leaves the question open for
  // another try or for 'later'.
  async function bind(plate: string) {
    if (plateOf.subject && (await discounts.bindPlate(plateOf.subject, plate))) plateOf.answer(plate)
  }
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
      <BindPlateDialog visible={plateOf.isOpen} onCancel={() => plateOf.answer('later')} onOk={bind} />
      {payment.isOpen && (
        <PayTypeSheet
          options={options}
          payType={payType}
          total={prices.total}
          before={prices.initial}
          onClose={() => payment.answer()}
          onPay={type => {
            // The order keeps the choice for later renders, while the chain goes on with the
            // answer itself and needn't wait for one. Closing the sheet answers with nothing,
            // which ends the chain.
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
