import { dataOf } from '@/api/answer'
import { getOrderInfoApi, type IRefuelOrder } from '@/api/refuelling'
import { redirectTo } from '@/platform/navigation'
import { useOrderAndPay } from '@/wash/payment/useOrderAndPay'
import { payAtSeller } from '@/wash/payment/waysToPay'
import { isFinished } from '@/wash/refuelling/refuelOrder'
import { refuelPages } from '@/wash/refuelling/refuelPages'

/** Pays for fuel that is in the tank already, and then shows the receipt. */
export function useRefuelPayment(subject?: string) {
  const { buy, busy, isPending } = useOrderAndPay({
    subject: subject && `refuelling ${subject}`,
    async follow({ orderId }) {
      const order = await dataOf(getOrderInfoApi({ id: orderId }))
      return order && isFinished(order) ? () => redirectTo(refuelPages.receipt(orderId)) : 'unpaid'
    },
  })
  return {
    /** Money may be on its way: nobody is to be asked for it again. */
    isOpen: busy || isPending,
    pay: ({ id: orderId, wxAppId = '', wxDumpUrl = '' }: IRefuelOrder) =>
      buy(async () => ({ code: 200, data: { orderId } }), payAtSeller(wxAppId, wxDumpUrl)),
  }
}
