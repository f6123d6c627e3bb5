import { succeeded } from '@/api/answer'
import { type OrderedWash, orderRequest } from '@/buying/discounts/orderRequest'
import { findLostWash } from '@/buying/payment/lostWash'
import { useOrderAndPay } from '@/buying/payment/useOrderAndPay'
import { paidWithOrder } from '@/buying/payment/waysToPay'
import { type GatesFor, useGates } from '@/machine/arrival/useGates'
import { createWash } from '@/machine/order/lastOrder'
import { inBayPurchase, washSubject } from '@/machine/order/washPurchase'
import { redirectTo, reLaunch } from '@/platform/navigation'
import { useReturn } from '@/platform/useReturn'

interface WashPurchaseFor extends Omit<GatesFor, 'onStarting' | 'isBuying'> {
  /** Called when the price or the discounts on the screen may be wrong. */
  onOutdated: () => void
}

export function useWashPurchase({ onOutdated, ...machine }: WashPurchaseFor) {
  const { deviceNo, userId, variant } = machine
  const { buy, resume, isIdle, busy, isPending, isRecalled } = useOrderAndPay({
    subject: washSubject(deviceNo, userId),
    kind: inBayPurchase,
    facts: { deviceNo, variant },
    onEnd({ end, address }, { recalled }) {
      if (!address) return onOutdated()
      // a driver who comes back after the wash wants to buy another one
      if (end === 'over' && recalled) return
      if (end === 'over') redirectTo(address)
      // all pages are closed, because the one before this would only lead here again
      else reLaunch(address)
    },
    onFreed: onOutdated,
    findLost: () => findLostWash(deviceNo, userId),
  })
  const gates = useGates({ ...machine, onStarting: resume, isBuying: () => !isIdle() })
  const isBuying = busy || isPending
  useReturn(!isBuying, gates.checkAgain)

  return {
    busy: isBuying,
    isRecalled,
    // the notice may only say that the machine is busy with this very order
    gates: isBuying ? { ...gates, notice: undefined } : gates,
    buy(order: Omit<OrderedWash, 'deviceNo'>) {
      const request = orderRequest({ ...order, deviceNo })
      const create = async () => {
        const answer = await createWash(request)
        if (!succeeded(answer)) onOutdated()
        return answer
      }
      return order.prices.total > 0 ? buy(create) : buy(create, paidWithOrder)
    },
  }
}
