/*
 * Pays for fuel orders that already exist. The hook hands the order's id to the shared buying
 * flow, which pays through payUnlessPaid and learns from fuelPurchase whether the order is
 * finished. When the purchase ends as begun, onPaid runs, by default opening the receipt.
 */
import { dataOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { getOrderInfoApi, type IRefuelOrder } from '@/api/refuelling'
import { purchaseKind } from '@/buying/payment/PurchaseWatch'
import { purchaseTexts } from '@/buying/payment/purchaseTexts'
import { useOrderAndPay } from '@/buying/payment/useOrderAndPay'
import { payAtSeller, type WayToPay } from '@/buying/payment/waysToPay'
import { pages } from '@/constants/pages'
import { redirectTo } from '@/platform/navigation'
import { isFinished } from '@/running/refuelOrder'
import { inShortTime } from '@/utils/inTime'

/** This fuel is in the tank before it is paid for. */
const fuelPurchase = purchaseKind({
  name: 'fuel',
  texts: purchaseTexts.fuel,
  // A missing order counts as unpaid, just like one that isn't finished.
  async ask({ orderId }) {
    const order = await dataOf(getOrderInfoApi({ id: orderId }))
    return order && isFinished(order) ? { end: 'begun', address: pages.refuelling.receipt({ orderId }) } : 'unpaid'
  },
})

/** The driver may have paid on another phone meanwhile. */
const payUnlessPaid =
  ({ id, wxAppId, wxDumpUrl }: IRefuelOrder): WayToPay =>
  async created => {
    // A failed check becomes undefined, so its error alone doesn't stop the driver from paying.
    const order = await inShortTime(dataOf(getOrderInfoApi({ id }))).catch(() => undefined)
    // 'sent' skips the seller's payment, so that a finished order isn't paid twice.
    return isFinished(order) ? 'sent' : payAtSeller(wxAppId, wxDumpUrl)(created)
  }

const showReceipt = (orderId: Id) => redirectTo(pages.refuelling.receipt({ orderId }))

export function useRefuelPayment(subject: Id | undefined, onPaid: (orderId: Id) => void = showReceipt) {
  const { buy, busy, isPending } = useOrderAndPay({
    subject: subject ? `refuelling ${subject}` : undefined,
    kind: fuelPurchase,
    onEnd: ({ end }, { orderId }) => end === 'begun' && onPaid(orderId),
  })
  return {
    busy,
    isPending,
    // Nothing is created here: buy expects an answer with an order id, so the known id is wrapped
    // in one.
    pay: (order: IRefuelOrder) => buy(async () => ({ code: 200, data: { orderId: order.id } }), payUnlessPaid(order)),
  }
}

export type RefuelPayment = ReturnType<typeof useRefuelPayment>
