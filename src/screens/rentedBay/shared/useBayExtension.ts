import { useState } from 'react'
import { codeOf, failureText } from '@/api/answer'
import { explainInDialog, useOrderAndPay } from '@/buying/payment/useOrderAndPay'
import { useLoad } from '@/loading/useLoad'
import { showToast } from '@/platform/dialogs'
import { Refused } from './bayCodes'
import { useBayPosition } from './bayPosition'
import { bayTimePurchase, loadOffer, orderBayTime } from './bayPurchase'

interface ExtensionOf {
  stationId: string
  orderId: string
  onExtended: () => void
  onOrderGone: () => void
}

const GONE: unknown[] = [Refused.notExtended, Refused.orderGone]

/** The screen stays usable during the payment, because the machine may have to be paused. */
export function useBayExtension({ stationId, orderId, onExtended, onOrderGone }: ExtensionOf) {
  const [step, setStep] = useState<'offer' | 'wallet'>()
  const close = () => setStep(undefined)
  const offer = useLoad(stationId, () => loadOffer(stationId, '2'))
  const { position } = useBayPosition()

  const purchase = useOrderAndPay({
    subject: `bay extension ${orderId}`,
    kind: bayTimePurchase,
    facts: { stationId, orderId },
    onEnd({ end }) {
      if (end !== 'begun') return
      close()
      showToast('时间已延长', { succeeded: true })
      onExtended()
    },
    onFreed: onExtended,
    onLate: close,
    explain(failure) {
      if (!GONE.includes(codeOf(failure))) return explainInDialog(failure)
      // no dialog, because it would lie over the page that opens next
      showToast(failureText(failure, '订单不存在或已过期'))
      onOrderGone()
    },
    showsWaiting: true,
  })

  async function buy(payType: number) {
    setStep('offer')
    const seen = offer.data
    if (!seen || !purchase.isIdle()) return
    await purchase.buy(() => orderBayTime({ stationId, kind: '2', offer: seen, payType, position, orderId }))
    offer.reload()
  }

  const { busy, isPending, note } = purchase
  return {
    step,
    offer,
    open() {
      setStep('offer')
      if (offer.failed) offer.reload()
    },
    choose: () => setStep('wallet'),
    close,
    buy,
    /** Set while a payment is open, so that the driver doesn't pay for more time twice. */
    waitsFor: note ?? (isPending || busy ? '支付确认中' : undefined),
  }
}

export type BayExtension = ReturnType<typeof useBayExtension>
