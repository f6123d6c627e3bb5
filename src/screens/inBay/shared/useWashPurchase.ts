import { succeeded } from '@/api/answer'
import { cancelWashorderAPI, createWashorderAPI } from '@/api/washOrders'
import { type OrderedWash, orderRequest } from '@/buying/discounts/orderRequest'
import { findLostWash } from '@/buying/payment/lostWash'
import { useOrderAndPay } from '@/buying/payment/useOrderAndPay'
import { paidWithOrder } from '@/buying/payment/waysToPay'
import { type GatesFor, useGates } from '@/machine/useGates'
import { followStart } from './followStart'

interface WashPurchaseFor extends Omit<GatesFor, 'onStarting' | 'isBuying'> {
  /** Price and discounts may not be what the screen shows. */
  onOutdated: () => void
}

/** Buys a wash at an in-bay machine for whoever may use it, and follows it until the machine has started. */
export function useWashPurchase({ onOutdated, ...machine }: WashPurchaseFor) {
  const { deviceNo, userId, variant } = machine
  const { buy, resume, isIdle, ...purchase } = useOrderAndPay({
    subject: userId ? `wash ${userId} ${deviceNo}` : undefined,
    follow: followStart(deviceNo, variant),
    async abandon({ orderId, recalled }) {
      await cancelWashorderAPI({ orderId }).catch(() => undefined)
      // a page that was loaded anew has read the coupons while the order held one
      if (recalled) onOutdated()
    },
    findLost: () => findLostWash(deviceNo, userId),
    texts: { creating: '正在连接洗车机', waiting: '设备启动中...', next: '已收到付款，洗车机就绪后自动进入洗车界面' },
  })
  const gates = useGates({ ...machine, onStarting: resume, isBuying: () => !isIdle() })

  return {
    ...purchase,
    gates,
    buy(order: Omit<OrderedWash, 'deviceNo'>) {
      const request = orderRequest({ ...order, deviceNo })
      const create = async () => {
        const answer = await createWashorderAPI(request)
        if (!succeeded(answer)) {
          onOutdated()
          gates.checkAgain()
        }
        return answer
      }
      return order.prices.total > 0 ? buy(create) : buy(create, paidWithOrder)
    },
  }
}
