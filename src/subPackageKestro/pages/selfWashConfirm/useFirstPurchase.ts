/*
 * Sells the first period at a bay and moves the driver on to the page where it is used. The offer
 * and an order that the driver may already have there are loaded at the start, and an order that
 * is found redirects at once. Otherwise begin checks login, own order and other users before it
 * calls buy, which pays through useOrderAndPay. If the bay is taken, isTaken stays set until
 * leaveTaken or takeOver answers it.
 */
import { useEffect, useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { getUserAvailableOrderInfoApi, getUserOrderDetailApi, getUserOrderServingApi } from '@/api/bay'
import type { Id } from '@/api/records'
import { useDriver } from '@/models/useDriver'
import { showModal, showToast } from '@/platform/dialogs'
import { navigateTo, redirectTo } from '@/platform/navigation'
import { usePageShow, useWhenOnTop } from '@/platform/page'
import { useLoad } from '@/platform/useLoad'
import { useOrderAndPay } from '@/wash/payment/useOrderAndPay'
import { hasEnded, isServing } from '../../shared/bayCodes'
import { bayPages } from '../../shared/bayPages'
import { useBayPosition } from '../../shared/bayPosition'
import { loadOffer, orderBayTime, payForBay } from '../../shared/bayPurchase'

const findOwnOrder = async (stationId: Id) =>
  (await dataOf(getUserAvailableOrderInfoApi({ stationId })))?.orderId || undefined

const readOrder = (orderId: Id) => dataOf(getUserOrderDetailApi({ orderId }))

/** The first period at a bay, from its price to the page where the driver uses it. */
export function useFirstPurchase(stationId: string) {
  const { userId } = useDriver()
  const offer = useLoad(stationId, () => loadOffer(stationId, '1'))
  const { position, locate } = useBayPosition()
  usePageShow(() => void locate())

  const whenOnTop = useWhenOnTop()
  // The user id is part of the key, so a login or a change of account leads to a new lookup;
  // before login there is no key.
  const own = useLoad(userId ? `${stationId} ${userId}` : undefined, () => findOwnOrder(stationId))
  const ownOrder = own.data
  useEffect(() => {
    if (ownOrder) whenOnTop(() => redirectTo(bayPages.service(stationId, ownOrder)))
  }, [ownOrder, stationId, whenOnTop])

  const purchase = useOrderAndPay({
    subject: userId ? `bay ${stationId} ${userId}` : undefined,
    async follow({ orderId }) {
      // The order decides where to go, not the outcome of the payment step: one in service opens
      // the service page, an ended one its own page, and any other state counts as unpaid.
      const order = await readOrder(orderId)
      if (isServing(order)) return () => redirectTo(bayPages.service(stationId, orderId))
      return hasEnded(order) ? () => redirectTo(bayPages.order(orderId)) : 'unpaid'
    },
    onUnconfirmed: () =>
      showModal({ content: '支付结果确认中，到账后将自动进入洗车页面，无需重复支付。', showCancel: false }),
  })

  // Only takeOver passes confirmEnable; begin leaves it undefined, so the request doesn't carry
  // consent that the driver never gave.
  async function buy(payType: number, confirmEnable?: true) {
    if (!offer.data) return
    const request = { stationId, kind: '1', offer: offer.data, payType, position, confirmEnable } as const
    await purchase.buy(
      () => orderBayTime(request),
      created => payForBay(async () => isServing(await readOrder(created.orderId)))(created),
    )
    // refused for another price, it is offered for that
    offer.reload()
  }

  const [isChecking, setChecking] = useState(false)
  const [isTaken, setTaken] = useState(false)
  /** Nobody pays twice, or for a bay that somebody else uses without a word about it. */
  async function begin(payType: number) {
    // Both conditions are needed: begin doesn't wait for buy, so isChecking is false again while
    // the payment still runs, and from then on isIdle keeps out a second tap.
    if (isChecking || !purchase.isIdle()) return
    if (!userId) return navigateTo('/pages/login/login')
    setChecking(true)
    try {
      // Looked up again, as an order may have come into being since the page loaded. It goes
      // before checkExistOrder: a driver with an order of their own is led to it and isn't asked
      // about a taken bay. If either request fails, nothing is bought.
      const orderId = await findOwnOrder(stationId)
      const serving = await dataOf(getUserOrderServingApi({ stationId }))
      if (orderId) whenOnTop(() => navigateTo(bayPages.service(stationId, orderId)))
      else if (serving?.checkExistOrder) setTaken(true)
      else buy(payType)
    } catch (failure) {
      showToast(failureText(failure))
    } finally {
      setChecking(false)
    }
  }

  return {
    offer,
    begin,
    busy: isChecking || purchase.busy,
    isPending: purchase.isPending,
    isTaken,
    leaveTaken: () => setTaken(false),
    // Closes the question and buys straight away; the checks of begin aren't run a second time.
    takeOver(payType: number) {
      setTaken(false)
      buy(payType, true)
    },
  }
}
