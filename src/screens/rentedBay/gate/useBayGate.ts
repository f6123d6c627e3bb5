import { useEffect, useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { readArmEvent } from '@/api/armEvents'
import { getDeviceInfoClientApi, updateDeviceStatusApi } from '@/api/bay'
import type { Id } from '@/api/records'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import { useLiveReading } from '@/machine/useLiveReading'
import { useDriver } from '@/models/useDriver'
import { showToast } from '@/platform/dialogs'
import { navigateTo, redirectTo } from '@/platform/navigation'
import { useIsOnTop, usePageShow, useWhenOnTop } from '@/platform/page'
import { inTime } from '@/utils/inTime'
import { findOwnOrder } from '../shared/findOwnOrder'
import { useBayStation } from '../shared/useBayStation'
import { TIME_TO_ARRIVE, useReset } from '../shared/useReset'
import { bayClosure, gateButton } from './gateView'
import { useGateDialog } from './useGateDialog'
import { useNearness } from './useNearness'

/** The order that the driver still has at the bay leads back to it, each time this page shows. */
function useOwnOrder(stationId: string | undefined, userId?: Id) {
  const [visit, setVisit] = useState(0)
  usePageShow(() => setVisit(count => count + 1))
  const own = useLoad(stationId && userId ? `${stationId} ${userId} ${visit}` : undefined, () =>
    findOwnOrder(stationId as string),
  )
  const whenOnTop = useWhenOnTop()
  const orderId = own.data
  useEffect(() => {
    if (orderId && stationId) whenOnTop(() => redirectTo(pages.rentedBay.inUse({ stationId, orderId })))
  }, [orderId, stationId, whenOnTop])
}

interface WayOn {
  stationId?: string
  userId?: Id
  checkDistance: () => Promise<boolean | undefined>
  onLocked: () => void
}

/** Leads to the purchase. Time is only sold at a bay that is free, to a driver who stands there. */
function useWayOn({ stationId, userId, checkDistance, onLocked }: WayOn) {
  const isOnTop = useIsOnTop()
  const [busy, setBusy] = useState(false)
  async function goOn() {
    if (!stationId) return
    if (!userId) return navigateTo(pages.login())
    setBusy(true)
    try {
      if (!(await checkDistance())) return
      const device = await inTime(dataOf(getDeviceInfoClientApi({ stationId })))
      if (!device || device.deviceLock) return onLocked()
      const orderId = await findOwnOrder(stationId).catch(() => undefined)
      if (!isOnTop()) return
      if (orderId) redirectTo(pages.rentedBay.inUse({ stationId, orderId }))
      else navigateTo(pages.rentedBay.confirm({ stationId }))
    } catch (failure) {
      showToast(failureText(failure))
    } finally {
      setBusy(false)
    }
  }
  return { busy, goOn }
}

/** Whether a bay can serve the driver who stands before it, and the way on. */
export function useBayGate(stationId: string | undefined) {
  const { userId, isSettled } = useDriver()
  const bay = useBayStation(stationId)
  useOwnOrder(stationId, userId)

  const [resetFailed, setResetFailed] = useState(false)
  const device = useLiveReading({
    service: 'kestro',
    stationId,
    ask: () => dataOf(getDeviceInfoClientApi({ stationId: stationId as string })),
    onMessage(text) {
      const message = readArmEvent(text)
      if (message === 'resetDone') dialog.close()
      if (message === 'deviceAbnormal' && machine.isResetting) setResetFailed(true)
      if (message) machine.settle()
    },
  })

  const closure = bay.station && bayClosure(bay.station, resetFailed)
  const dialog = useGateDialog(closure ? undefined : bay.station, device.data)
  const { position, check } = useNearness(stationId, () => dialog.open('far'))
  const way = useWayOn({ stationId, userId, checkDistance: check, onLocked: () => dialog.open('locked') })
  const machine = useReset(
    device.data?.workStatus,
    () => updateDeviceStatusApi({ stationId: stationId as string, deviceFunctionOperateType: '3', ...position }),
    // it is away from its place already, so that nothing shows when it begins
    TIME_TO_ARRIVE,
  )

  const button = bay.station && gateButton(bay.station, device.data, machine.isResetting)
  return {
    bay,
    userId,
    closure,
    device,
    button: button && (way.busy || (button.act === 'goOn' && !isSettled)) ? { ...button, busy: true } : button,
    dialog,
    async reset() {
      if (await machine.reset('3')) dialog.close()
    },
    goOn: way.goOn,
  }
}
