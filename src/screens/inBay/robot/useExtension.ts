import { useCallback, useEffect, useState } from 'react'
import { dataOf } from '@/api/answer'
import { createExtendOrderAPI, getWashCountDownAPI } from '@/api/inBayMachines'
import type { Id } from '@/api/records'
import { getWashorderDetailNewAPI } from '@/api/washOrders'
import { useOrderAndPay } from '@/buying/payment/useOrderAndPay'
import { paidWithOrder } from '@/buying/payment/waysToPay'
import { useReading } from '@/loading/useReading'
import { showModal, showToast } from '@/platform/dialogs'
import { usePoll } from '@/platform/timing'
import { OFTEN } from '../shared/usePaidTime'
import { extensionRequest, loadExtension } from './extension'

/** Seconds by which the time left may seem to grow on its own. */
const LEEWAY = 5

/** The time that was bought so far. Some machines' orders name only the last extension: then the paid time tells. */
async function readTime(orderId: string) {
  const [order, seconds] = await Promise.all([
    dataOf(getWashorderDetailNewAPI({ orderId })),
    dataOf(getWashCountDownAPI({ orderId })),
  ])
  return { minutes: order?.orderBaseInfo.orderRenewalTime ?? 0, left: Number(seconds ?? 0) }
}

const hasGrown = (before: Record<string, number> | undefined, now: { minutes: number; left: number }) =>
  now.minutes > (before?.minutes ?? 0) || (before?.left !== undefined && now.left > before.left + LEEWAY)

interface ExtensionOf {
  orderId: string
  deviceNo: string
  factoryId?: Id
  isUsedUp: boolean
  hasEnded: boolean
  onExtended: () => void
}

export interface ExtensionChoice {
  totalTime: string
  totalPrice: string
  payType: number
}

/** More time for a running order. Its sheet opens by itself when the paid time is used up. */
export function useExtension({ orderId, deviceNo, factoryId, isUsedUp, hasEnded, onExtended }: ExtensionOf) {
  const offer = useReading(() => loadExtension(deviceNo, orderId))
  usePoll(offer.read, offer.data === undefined ? OFTEN : null)
  const extendParams = offer.data || undefined
  const isTimeOver = isUsedUp && !hasEnded && !!extendParams

  const [isOpen, show] = useState(false)
  const { read } = offer
  const open = useCallback(() => {
    show(true)
    // the driver's rights may have changed the price since
    read()
  }, [read])
  useEffect(() => {
    if (isTimeOver) open()
  }, [isTimeOver, open])

  const purchase = useOrderAndPay({
    subject: `extension ${orderId}`,
    countBefore: () => readTime(orderId),
    async follow({ before }) {
      if (!hasGrown(before, await readTime(orderId))) return 'unpaid'
      return () => {
        show(false)
        showToast('操作成功', { succeeded: true })
        onExtended()
      }
    },
    showsWaiting: true,
    onUnconfirmed() {
      show(false)
      showModal({ content: '支付结果确认中，到账后将自动延时，无需重复支付。', showCancel: false })
    },
  })

  const { busy, isPending, note } = purchase
  useEffect(() => {
    if (hasEnded && busy) showModal('订单已结束，无法再延长时间。如已支付延时费用，请联系客服退款。')
  }, [hasEnded, busy])

  async function buy(choice: ExtensionChoice) {
    const request = extensionRequest({ orderId, deviceNo, factoryId: factoryId ?? '', ...choice })
    const create = () => createExtendOrderAPI(request)
    await purchase.buy(create, Number(choice.totalPrice) > 0 ? undefined : paidWithOrder)
    // refused for another price, it is offered for that
    read()
  }

  return {
    isSold: offer.data === undefined ? undefined : !!offer.data,
    extendParams,
    isTimeOver,
    isOpen,
    open,
    close: () => show(false),
    busy,
    /** What the driver waits for; time that was paid twice doesn't come back. */
    waitsFor: note ?? (isPending ? '支付确认中' : undefined),
    buy,
  }
}
