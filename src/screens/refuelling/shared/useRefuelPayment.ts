import { dataOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { getOrderInfoApi, type IRefuelOrder } from '@/api/refuelling'
import { purchaseKind } from '@/buying/payment/PurchaseWatch'
import { purchaseTexts } from '@/buying/payment/purchaseTexts'
import { useOrderAndPay } from '@/buying/payment/useOrderAndPay'
import { payAtSeller } from '@/buying/payment/waysToPay'
import { pages } from '@/constants/pages'
import { redirectTo } from '@/platform/navigation'
import { isFinished } from '@/running/refuelOrder'

/** Fuel that is in the tank already. */
export const fuelPurchase = purchaseKind({
  name: 'fuel',
  texts: purchaseTexts.fuel,
  async ask({ orderId }) {
    const order = await dataOf(getOrderInfoApi({ id: orderId }))
    return order && isFinished(order) ? { end: 'begun', address: pages.refuelling.receipt({ orderId }) } : 'unpaid'
  },
})

const showReceipt = (orderId: Id) => redirectTo(pages.refuelling.receipt({ orderId }))

/** Pays for fuel, and then shows the receipt unless the page does something else. */
export function useRefuelPayment(subject: string | undefined, onPaid: (orderId: Id) => void = showReceipt) {
  const { buy, busy, isPending } = useOrderAndPay({
    subject: subject && `refuelling ${subject}`,
    kind: fuelPurchase,
    onEnd: ({ end }, { orderId }) => end === 'begun' && onPaid(orderId),
  })
  return {
    busy,
    /** Money may be on its way: nobody is to be asked for it again. */
    isPending,
    pay: ({ id: orderId, wxAppId, wxDumpUrl }: IRefuelOrder) =>
      buy(async () => ({ code: 200, data: { orderId } }), payAtSeller(wxAppId, wxDumpUrl)),
  }
}

export type RefuelPayment = ReturnType<typeof useRefuelPayment>
