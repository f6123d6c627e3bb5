/*
 * Backs the confirm page: it loads the offer, runs order and payment through useOrderAndPay and
 * leads drivers to an order of their own that already runs at the bay. Before a purchase, begin
 * looks for the driver's own order, then for another order at the bay, and only then buys. A bay
 * in use is remembered in isTaken until the driver leaves the question or takes the bay over,
 * which buys with an extra confirmation flag.
 */
import { useEffect, useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { getUserOrderServingApi } from '@/api/bayOrders'
import type { Id } from '@/api/records'
import { useOrderAndPay } from '@/buying/payment/useOrderAndPay'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import { useReading } from '@/loading/useReading'
import { useDriver } from '@/models/useDriver'
import { withDriver } from '@/models/withDriver'
import { showToast } from '@/platform/dialogs'
import { navigateTo, redirectTo } from '@/platform/navigation'
import { useLatest, usePageShow, useWhenOnTop } from '@/platform/page'
import { usePoll } from '@/platform/timing'
import { findOwnOrder } from '@/running/rentedBay'
import { useBayPosition } from '../shared/bayPosition'
import { bayPurchase, loadOffer, orderBayTime } from '../shared/bayPurchase'

const EVERY = 60_000

/** Leads to the bay as soon as the driver has a running order there, also one that begins later. */
function useOwnOrder(stationId: string, userId?: Id) {
  const own = useReading(() => findOwnOrder(stationId))
  // No interval is given until the driver is known.
  usePoll(own.read, userId ? EVERY : null)
  const whenOnTop = useWhenOnTop()
  const orderId = own.data
  useEffect(() => {
    if (orderId) whenOnTop(() => redirectTo(pages.rentedBay.inUse({ stationId, orderId })))
  }, [orderId, stationId, whenOnTop])
}

function useBayOrder(stationId: string, userId?: Id) {
  // The kind '1' is the same one that buy sends, so the price shown and the order belong together.
  const offer = useLoad(stationId, () => loadOffer(stationId, '1'))
  const { position, locate } = useBayPosition()
  usePageShow(() => void locate())
  useOwnOrder(stationId, userId)

  // The subject names both bay and driver, so purchases of two drivers or at two bays are told
  // apart.
  const purchase = useOrderAndPay({
    subject: userId ? `bay ${stationId} ${userId}` : undefined,
    kind: bayPurchase,
    facts: { stationId },
    // An end without an address stays on this page. With an address, 'over' redirects when
    // recalled is false and stays when it is true.
    onEnd({ end, address }, { recalled }) {
      // a driver who comes back after the wash wants to buy another one
      if (address && !(end === 'over' && recalled)) redirectTo(address)
    },
  })

  async function buy(payType: number, confirmEnable?: true) {
    // The request carries the offer the driver has seen, so nothing can be ordered before one is
    // loaded.
    if (!offer.data) return
    const request = { stationId, kind: '1', offer: offer.data, payType, position, confirmEnable } as const
    await purchase.buy(() => orderBayTime(request))
    // the service may have refused because the price has changed
    offer.reload()
  }
  return { offer, purchase, buy }
}

export function useFirstPurchase(stationId: string) {
  const { userId, isSettled } = useDriver()
  const { offer, purchase, buy } = useBayOrder(stationId, userId)
  const whenOnTop = useWhenOnTop()
  const [isChecking, setChecking] = useState(false)
  const [isTaken, setTaken] = useState(false)

  const begin = useLatest(async (payType: number) => {
    // A second press during the checks, or while a purchase is under way, is dropped here.
    if (isChecking || !purchase.isIdle()) return
    setChecking(true)
    try {
      // The own order is judged first, so drivers with a running order are led to it and not asked
      // to take over their own bay.
      const orderId = await findOwnOrder(stationId)
      const serving = await dataOf(getUserOrderServingApi({ stationId }))
      if (orderId) whenOnTop(() => navigateTo(pages.rentedBay.inUse({ stationId, orderId })))
      else if (serving?.checkExistOrder) setTaken(true)
      else buy(payType)
    } catch (failure) {
      // A failed check buys nothing; the driver sees the reason and can press again.
      showToast(failureText(failure))
    } finally {
      setChecking(false)
    }
  })

  return {
    offer,
    begin: (payType: number) => withDriver(() => begin(payType)),
    isReady: !!offer.data && isSettled,
    busy: isChecking || purchase.busy,
    isPending: purchase.isPending,
    isTaken,
    leaveTaken: () => setTaken(false),
    // Skips the checks of begin, which would only raise the same question again.
    takeOver(payType: number) {
      setTaken(false)
      buy(payType, true)
    },
  }
}
