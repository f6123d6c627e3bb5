import { useCallback, useEffect, useState } from 'react'
import { createExtendOrderAPI } from '@/api/inBayMachines'
import type { Id } from '@/api/records'
import { useOrderAndPay } from '@/buying/payment/useOrderAndPay'
import { paidWithOrder } from '@/buying/payment/waysToPay'
import { ArmWork } from '@/constants/machine'
import { useReading } from '@/loading/useReading'
import { showToast } from '@/platform/dialogs'
import { usePoll } from '@/platform/timing'
import { OFTEN } from '../shared/usePaidTime'
import { extensionRequest, loadExtension } from './extension'
import { robotTimePurchase } from './robotTimePurchase'

interface ExtensionOf {
  orderId: string
  deviceNo: string
  factoryId?: Id
  workStatus?: string
  isUsedUp: boolean
  hasEnded: boolean
  onExtended: () => void
}

export interface ExtensionChoice {
  totalTime: string
  totalPrice: string
  payType: number
}

/** The sheet opens by itself at the end of the paid time, but never over the pause button of a washing robot. */
export function useExtension({ orderId, deviceNo, factoryId, workStatus, isUsedUp, ...rest }: ExtensionOf) {
  const { hasEnded, onExtended } = rest
  const offer = useReading(() => loadExtension(deviceNo, orderId))
  usePoll(offer.read, offer.data === undefined ? OFTEN : null)
  const extendParams = offer.data || undefined
  const isTimeOver = isUsedUp && !hasEnded && !!extendParams

  const [opened, show] = useState<'byHand' | 'byItself'>()
  const close = () => show(undefined)
  /** True until the countdown knows of the new time. */
  const [wasExtended, setExtended] = useState(false)
  if (wasExtended && !isUsedUp) setExtended(false)
  const purchase = useOrderAndPay({
    subject: `extension ${orderId}`,
    kind: robotTimePurchase,
    facts: { orderId, deviceNo },
    onEnd({ end }) {
      close()
      if (end !== 'begun') return
      setExtended(true)
      showToast('操作成功', { succeeded: true })
      onExtended()
    },
    onFreed: onExtended,
    onLate: close,
    showsWaiting: true,
  })

  const { busy, isPending } = purchase
  const waitsFor = busy || isPending ? '支付确认中' : undefined
  const standsStill = !!workStatus && workStatus !== ArmWork.washing
  const isLast = isTimeOver && standsStill && !waitsFor && !wasExtended
  const { read } = offer
  const open = useCallback(
    (by: 'byHand' | 'byItself') => {
      show(by)
      // the driver's rights may have changed the price
      read()
    },
    [read],
  )
  useEffect(() => {
    if (isLast) open('byItself')
  }, [isLast, open])

  async function buy(choice: ExtensionChoice) {
    const request = extensionRequest({ orderId, deviceNo, factoryId: factoryId ?? '', ...choice })
    const create = () => createExtendOrderAPI(request)
    await purchase.buy(create, Number(choice.totalPrice) > 0 ? undefined : paidWithOrder)
    // the service may have refused because the price has changed
    read()
  }

  return {
    isSold: offer.data === undefined ? undefined : !!offer.data,
    extendParams,
    isTimeOver,
    isLast,
    isOpen: opened === 'byHand' || (opened === 'byItself' && standsStill),
    open: () => open('byHand'),
    close,
    busy,
    /** Set while a payment is open, so that the driver doesn't pay for more time twice. */
    waitsFor,
    buy,
  }
}
