import { dataOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { getOrderInfoApi, type IRefuelOrder } from '@/api/refuelling'
import { useOrderAndPay } from '@/buying/payment/useOrderAndPay'
import { payAtSeller } from '@/buying/payment/waysToPay'
import { pages } from '@/constants/pages'
import { showModal } from '@/platform/dialogs'
import { redirectTo } from '@/platform/navigation'
import { isFinished } from '@/running/refuelOrder'

const showReceipt = (orderId: Id) => redirectTo(pages.refuelling.receipt({ orderId }))

/** Pays for fuel that is in the tank already, and then shows the receipt unless the page does something else. */
export function useRefuelPayment(subject: string | undefined, onPaid: (orderId: Id) => void = showReceipt) {
  const { buy, busy, isPending } = useOrderAndPay({
    subject: subject && `refuelling ${subject}`,
    async follow({ orderId }) {
      const order = await dataOf(getOrderInfoApi({ id: orderId }))
      return order && isFinished(order) ? () => onPaid(orderId) : 'unpaid'
    },
    // the robot may still be at work, and its driver needs the page
    onUnconfirmed: () => showModal('支付结果确认中，到账后会自动更新，无需重复支付。'),
  })
  return {
    busy,
    /** Money may be on its way: nobody is to be asked for it again. */
    isPending,
    pay: ({ id: orderId, wxAppId = '', wxDumpUrl = '' }: IRefuelOrder) =>
      buy(async () => ({ code: 200, data: { orderId } }), payAtSeller(wxAppId, wxDumpUrl)),
  }
}

export type RefuelPayment = ReturnType<typeof useRefuelPayment>
