/*
 * Decides whether the bay before the driver can be used, and leads on to the purchase or back to
 * an order that still exists. Station, live device reading and distance feed a single dialog
 * state, so one dialog shows at a time, and closure and button are derived from the same data at
 * each render. goOn asks the service again for distance, lock and own order before it moves on,
 * since the page may show an older state. A dialog opens only while this page is on top.
 */
import { useCallback, useEffect, useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import {
  getDeviceInfoClientApi,
  getStationDistanceClientApi,
  getUserAvailableOrderInfoApi,
  updateDeviceStatusApi,
} from '@/api/bay'
import { useDriver } from '@/models/useDriver'
import { showToast } from '@/platform/dialogs'
import { navigateTo, redirectTo } from '@/platform/navigation'
import { useLatest, usePage, usePageShow, useWhenOnTop } from '@/platform/page'
import { topPage } from '@/platform/pageStack'
import { useLoad } from '@/platform/useLoad'
import { useLiveReading } from '@/wash/machine/useLiveReading'
import { isTrue, Work } from '../../shared/bayCodes'
import { readBayMessage } from '../../shared/bayMessages'
import { bayPages } from '../../shared/bayPages'
import { useBayPosition } from '../../shared/bayPosition'
import { useBayStation } from '../../shared/useBayStation'
import { useReset } from '../../shared/useReset'
import { closureOf, gateButton, isSelfServiceOff } from './gateView'

export type GateDialog = 'locked' | 'reset' | 'far' | 'noSelfService'

const findOwnOrder = async (stationId: string) =>
  (await dataOf(getUserAvailableOrderInfoApi({ stationId })))?.orderId || undefined

/** The order that the driver still has at the bay leads back to it, each time this page shows. */
function useOwnOrder(stationId: string | undefined, userId?: unknown) {
  // The count is part of the load key, so each show makes a new key and a new lookup: after a
  // return to the page, 's1 42 1' becomes 's1 42 2'. Without it the key would stay the same.
  const [visit, setVisit] = useState(0)
  usePageShow(() => setVisit(count => count + 1))
  const own = useLoad(stationId && userId ? `${stationId} ${userId} ${visit}` : undefined, () =>
    findOwnOrder(stationId as string),
  )
  const whenOnTop = useWhenOnTop()
  const orderId = own.data
  useEffect(() => {
    if (orderId && stationId) whenOnTop(() => redirectTo(bayPages.service(stationId, orderId)))
  }, [orderId, stationId, whenOnTop])
}

/** Whether a bay can serve the driver who stands before it, and the way on. */
export function useBayGate(stationId: string | undefined) {
  const { userId } = useDriver()
  const bay = useBayStation(stationId)
  useOwnOrder(stationId, userId)

  const page = usePage()?.key
  // The top page is read at the moment of the call and not at render, because answers and messages
  // can arrive after another page has covered this one.
  const isOnTop = useCallback(() => topPage()?.key === page, [page])
  const [dialog, setDialog] = useState<GateDialog>()
  const open = useCallback((kind: GateDialog) => isOnTop() && setDialog(kind), [isOnTop])
  const close = () => setDialog(undefined)

  const [resetFailed, setResetFailed] = useState(false)
  const device = useLiveReading({
    service: 'kestro',
    stationId,
    ask: () => dataOf(getDeviceInfoClientApi({ stationId: stationId as string })),
    onMessage(text) {
      const message = readBayMessage(text)
      if (message === 'resetDone') close()
      // The message counts as a failed reset only while a reset is running. The flag goes into
      // closureOf, so it can close the bay even though the station's record hasn't changed.
      if (message === 'deviceAbnormal' && machine.isResetting) setResetFailed(true)
      if (message) machine.settle()
    },
  })

  const { position, locate } = useBayPosition()
  const workStatus = device.data && String(device.data.workStatus)
  const machine = useReset(workStatus, () =>
    updateDeviceStatusApi({ stationId: stationId as string, deviceFunctionOperateType: '3', ...position }),
  )
  async function reset() {
    // The dialog stays open when the reset wasn't sent, so the driver can try again from there.
    if (await machine.reset('3')) close()
  }

  /** Completes with nothing when the phone or the service gives no answer. */
  const findOut = useLatest(async () => {
    const here = await locate()
    if (!here || !stationId) return undefined
    const answer = await dataOf(getStationDistanceClientApi({ stationId, ...here }))
    return isTrue(answer?.checkEnable)
  })
  const checkDistance = useCallback(async () => {
    const isNear = await findOut()
    // Compared with false on purpose: undefined means that the distance is unknown, and then the
    // driver isn't told to be too far away. goOn stops all the same, as undefined isn't true.
    if (isNear === false) open('far')
    return isNear
  }, [findOut, open])
  // On a show the check is only an early hint, so its failure is dropped; the same failure in goOn
  // is told with a toast.
  usePageShow(() => {
    if (stationId) checkDistance().catch(() => undefined)
  })

  const closure = bay.station && closureOf(bay.station, resetFailed)
  // closure is empty both for a bay without a closure and for a station that hasn't loaded, so the
  // station has to be checked as well.
  const isOpen = !!bay.station && !closure
  const isOff = isOpen && !!bay.station && isSelfServiceOff(bay.station)
  const isLocked = isOpen && String(device.data?.deviceLock) === '1'
  // At most one dialog opens in a run, the first that applies. A bay that is locked with its
  // machine away opens 'locked'; once the lock is gone isLocked changes, the effect runs again and
  // opens 'reset'.
  useEffect(() => {
    if (isOff) open('noSelfService')
    else if (isLocked) open('locked')
    else if (isOpen && workStatus === Work.away) open('reset')
  }, [isOff, isLocked, isOpen, workStatus, open])

  const [isLeaving, setLeaving] = useState(false)
  /** Time is only sold at a bay that is free, to a driver who stands there. */
  async function goOn() {
    if (!stationId) return
    if (!userId) return navigateTo('/pages/login/login')
    setLeaving(true)
    try {
      if (!(await checkDistance())) return
      const now = await dataOf(getDeviceInfoClientApi({ stationId }))
      // No answer is treated like a lock, so nobody gets on to the purchase of a bay whose state
      // is unknown.
      if (!now || String(now.deviceLock) === '1') return open('locked')
      // A failed lookup counts as no order and doesn't stop the driver; useFirstPurchase looks for
      // one again before it takes money.
      const orderId = await findOwnOrder(stationId).catch(() => undefined)
      // The requests above take time, and a driver who has opened another page meanwhile isn't to
      // be pulled away from it.
      if (!isOnTop()) return
      if (orderId) redirectTo(bayPages.service(stationId, orderId))
      else navigateTo(bayPages.confirm(stationId))
    } catch (failure) {
      showToast(failureText(failure))
    } finally {
      setLeaving(false)
    }
  }

  const button = bay.station && gateButton(bay.station, device.data, machine.isResetting)
  return {
    bay,
    userId,
    closure,
    device,
    button: isLeaving && button ? { ...button, busy: true } : button,
    dialog,
    open,
    close,
    reset,
    goOn,
  }
}
