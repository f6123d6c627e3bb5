import { useEffect, useRef, useState } from 'react'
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
  /** The paid time is used up while the order still runs. */
  isUsedUp: boolean
  onExtended: () => void
}

export interface ExtensionChoice {
  totalTime: string
  totalPrice: string
  payType: number
}

/** More time for a running order. Its sheet opens by itself when the paid time is used up. */
export function useExtension({ orderId, deviceNo, factoryId, isUsedUp, onExtended }: ExtensionOf) {
  const offer = useReading(() => loadExtension(deviceNo, orderId))
  usePoll(offer.read, offer.data === undefined ? OFTEN : null)
  const extendParams = offer.data || undefined
  const isTimeOver = isUsedUp && !!extendParams

  const [isShow, show] = useState(false)
  useEffect(() => {
    if (isTimeOver) show(true)
  }, [isTimeOver])

  const boughtBefore = useRef(0)
  const minutesBought = async () =>
    Number((await dataOf(getWashorderDetailNewAPI({ orderId })))?.orderBaseInfo.orderRenewalTime ?? 0)

  const purchase = useOrderAndPay({
    async follow() {
      if ((await minutesBought()) <= boughtBefore.current) return 'unpaid'
      return () => {
        show(false)
        showToast('操作成功', { succeeded: true })
        onExtended()
      }
    },
    onUnconfirmed() {
      show(false)
      showModal({ content: '支付结果确认中，到账后将自动延时，无需重复支付。', showCancel: false })
    },
  })

  const buy = (choice: ExtensionChoice) =>
    purchase.buy(Number(choice.totalPrice), async () => {
      boughtBefore.current = await minutesBought()
      return createExtendOrderAPI(extensionRequest({ orderId, deviceNo, factoryId: factoryId ?? '', ...choice }))
    })

  return {
    isSold: offer.data === undefined ? undefined : !!offer.data,
    extendParams,
    isTimeOver,
    isShow,
    /** The driver's rights may have changed the price since. */
    open() {
      show(true)
      offer.read()
    },
    close: () => show(false),
    busy: purchase.busy,
    buy,
  }
}
