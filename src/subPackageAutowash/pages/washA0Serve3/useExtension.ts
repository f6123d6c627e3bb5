/*
 * Sells more minutes for an order that is under way. The offer is read until a first answer comes
 * and again whenever the sheet opens or a purchase returns. Whether a payment has arrived is
 * judged by the order's renewal minutes, compared before and after. The caller is told through
 * onExtended only when they have grown.
 */
import { useCallback, useEffect, useState } from 'react'
import { dataOf } from '@/api/answer'
import { createExtendOrderAPI } from '@/api/inBayMachines'
import type { Id } from '@/api/records'
import { getWashorderDetailNewAPI } from '@/api/washOrders'
import { showModal, showToast } from '@/platform/dialogs'
import { usePoll } from '@/platform/timing'
import { useOrderAndPay } from '@/wash/useOrderAndPay'
import { extensionRequest, loadExtension } from './extension'
import { useReading } from './useReading'
import { OFTEN } from './useRobotWash'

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
  // Undefined data means no answer yet; any other falsy value means the machine sells no
  // extension. isSold keeps these three cases apart.
  const offer = useReading(() => loadExtension(deviceNo, orderId))
  usePoll(offer.read, offer.data === undefined ? OFTEN : null)
  const extendParams = offer.data || undefined
  // Waits for the offer too, so the sheet doesn't open by itself with nothing to sell.
  const isTimeOver = isUsedUp && !hasEnded && !!extendParams

  const [isShow, show] = useState(false)
  const { read } = offer
  const open = useCallback(() => {
    show(true)
    // the driver's rights may have changed the price since
    read()
  }, [read])
  // Runs when isTimeOver turns true, not on each render, so a sheet that the driver closes stays
  // closed. This relies on read keeping its identity, as a new one would open the sheet again.
  useEffect(() => {
    if (isTimeOver) open()
  }, [isTimeOver, open])

  // The order's total so far, or 0 where the answer has none.
  const minutesBought = async () =>
    Number((await dataOf(getWashorderDetailNewAPI({ orderId })))?.orderBaseInfo.orderRenewalTime ?? 0)

  const purchase = useOrderAndPay({
    subject: `extension ${orderId}`,
    countBefore: minutesBought,
    // With 10 minutes bought before, a count of 20 means the payment came through, and one still
    // at 10 means "unpaid". A missing count is taken as 0.
    async follow({ before = 0 }) {
      if ((await minutesBought()) <= before) return 'unpaid'
      return () => {
        show(false)
        showToast('操作成功', { succeeded: true })
        onExtended()
      }
    },
    // The sheet closes here as well, so that the driver isn't led to pay a second time while the
    // result is open.
    onUnconfirmed() {
      show(false)
      showModal({ content: '支付结果确认中，到账后将自动延时，无需重复支付。', showCancel: false })
    },
  })

  const { busy } = purchase
  // Covers an order that ends while a payment is on its way: the driver learns that the time can't
  // be added and where to ask for the money.
  useEffect(() => {
    if (hasEnded && busy) showModal('订单已结束，无法再延长时间。如已支付延时费用，请联系客服退款。')
  }, [hasEnded, busy])

  async function buy(choice: ExtensionChoice) {
    const request = extensionRequest({ orderId, deviceNo, factoryId: factoryId ?? '', ...choice })
    // The price is text in the choice, but the purchase takes a number.
    await purchase.buy(Number(choice.totalPrice), () => createExtendOrderAPI(request))
    // refused for another price, it is offered for that
    read()
  }

  return {
    isSold: offer.data === undefined ? undefined : !!offer.data,
    extendParams,
    isTimeOver,
    isShow,
    open,
    close: () => show(false),
    busy,
    buy,
  }
}
