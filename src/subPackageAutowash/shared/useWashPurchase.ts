import { succeeded } from '@/api/answer'
import { cancelWashorderAPI, createWashorderAPI } from '@/api/washOrders'
import type { RootState } from '@/models/storeTypes'
import { useOrderAndPay } from '@/wash/useOrderAndPay'
import { orderPricesOf } from '@/wash/useOrderPrices'
import { followStart } from './followStart'
import { type InBayOrder, orderRequest } from './orderRequest'
import { type GatesFor, useGates } from './useGates'

interface WashPurchaseFor extends Omit<GatesFor, 'onStarting'> {
  /** Price and discounts may not be what the screen shows. */
  onOutdated: () => void
}

/** Buys a wash at an in-bay machine for whoever may use it, and follows it until the machine has started. */
export function useWashPurchase({ onOutdated, ...machine }: WashPurchaseFor) {
  const { station, deviceNo, userId } = machine
  const { buy, resume, ...purchase } = useOrderAndPay({
    subject: userId ? `wash ${userId} ${deviceNo}` : undefined,
    follow: followStart(deviceNo),
    async abandon({ orderId, recalled }) {
      await cancelWashorderAPI({ orderId }).catch(() => undefined)
      // a page that was loaded anew has read the coupons while the order held one
      if (recalled) onOutdated()
    },
    texts: { creating: '正在连接洗车机', waiting: '设备启动中...' },
  })
  const gates = useGates({ ...machine, onStarting: resume })

  return {
    ...purchase,
    gates,
    /** For what the driver has chosen by now. */
    buy(choices: RootState, order: Omit<InBayOrder, 'station' | 'deviceNo'>) {
      if (!station) return
      const prices = orderPricesOf(choices)
      const request = orderRequest(choices.autowashModel, prices, { ...order, station, deviceNo })
      return buy(prices.due, async () => {
        const answer = await createWashorderAPI(request)
        if (!succeeded(answer)) {
          onOutdated()
          gates.checkAgain()
        }
        return answer
      })
    },
  }
}
