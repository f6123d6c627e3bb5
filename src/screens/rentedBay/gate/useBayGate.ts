/*
 * Joins station, live device state, the driver's position and running orders into the button, the
 * dialog and the actions of the gate. Readings come in through useBayStation and useLiveReading
 * and are judged by bayClosure and gateButton. The actions go out through useWayOn and useWayHome,
 * which both check the distance before anything else. All of them share one dialog, and arm events
 * can close it, settle a running reset or turn a failed one into a closure.
 */
import { useEffect, useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { readArmEvent } from '@/api/armEvents'
import { getDeviceInfoClientApi, type IBayStation, updateDeviceStatusApi } from '@/api/bay'
import { getUserOrderServingApi } from '@/api/bayOrders'
import type { Id } from '@/api/records'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import { useLiveReading } from '@/machine/state/useLiveReading'
import { useDriver } from '@/models/useDriver'
import { withDriver } from '@/models/withDriver'
import { showToast } from '@/platform/dialogs'
import { navigateTo, redirectTo } from '@/platform/navigation'
import { useIsOnTop, useLatest, usePageShow, useWhenOnTop } from '@/platform/page'
import { findOwnOrder } from '@/running/rentedBay'
import { useBayStation } from '../shared/useBayStation'
import { type Reset, useReset } from '../shared/useReset'
import { bayClosure, gateButton } from './gateView'
import { useBayNearness } from './useBayNearness'
import { type GateDialogKind, useGateDialog } from './useGateDialog'

function useOwnOrder(stationId: string | undefined, userId?: Id) {
  // Counts how often the page was shown. It is part of the load key, so coming back turns "7 12 1"
  // into "7 12 2" and the order is looked up again.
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

interface Steps {
  station?: IBayStation
  checkDistance: () => Promise<boolean | undefined>
  openDialog: (kind: GateDialogKind) => void
}

function useSteps() {
  const [busy, setBusy] = useState(false)
  // One chain of steps at a time: a call while busy is dropped. A failure ends as a toast, so busy
  // is cleared either way.
  async function take(steps: () => Promise<unknown>) {
    if (busy) return
    setBusy(true)
    await steps().catch(failure => showToast(failureText(failure)))
    setBusy(false)
  }
  return { busy, take }
}

/** Time is only sold at a free bay, to a driver who stands there. */
function useWayOn({ station, checkDistance, openDialog }: Steps, readDevice: () => Promise<unknown>) {
  const isOnTop = useIsOnTop()
  const { busy, take } = useSteps()
  const goOn = useLatest(() =>
    take(async () => {
      // Too far and no position both stop here; for a driver who is too far, check has already
      // opened the dialog.
      if (!station || !(await checkDistance())) return
      const stationId = station.id
      // Asks for a new reading, because the one on the screen may be out of date by the time of
      // the press.
      const device = await dataOf(getDeviceInfoClientApi({ stationId }))
      if (!device || device.deviceLock) return openDialog('locked')
      // after the new reading the button says what has changed
      if (gateButton(station, device, false)?.act !== 'goOn') return readDevice()
      // A failed lookup counts as no order. The confirm page looks again before it sells anything.
      const orderId = await findOwnOrder(stationId).catch(() => undefined)
      // The checks take time, and the driver may have left this page meanwhile.
      if (!isOnTop()) return
      if (orderId) redirectTo(pages.rentedBay.inUse({ stationId, orderId }))
      else navigateTo(pages.rentedBay.confirm({ stationId }))
    }),
  )
  return { busy, goOn: () => withDriver(goOn) }
}

/** Only a driver at the bay may send the arm home, and must confirm it if somebody else uses the bay. */
function useWayHome({ station, checkDistance, openDialog }: Steps, machine: Reset) {
  const { busy, take } = useSteps()
  const reset = (isFree = false) =>
    take(async () => {
      if (!station || !(await checkDistance())) return
      // A reset confirmed in the 'taken' dialog skips this question, otherwise the same dialog
      // would open again.
      const serving = isFree ? null : await dataOf(getUserOrderServingApi({ stationId: station.id }))
      if (serving?.checkExistOrder) return openDialog('taken')
      await machine.reset('3')
    })
  return { busy, reset }
}

export function useBayGate(stationId: string | undefined) {
  const { userId, isSettled } = useDriver()
  const bay = useBayStation(stationId)
  useOwnOrder(stationId, userId)

  const [resetFailed, setResetFailed] = useState(false)
  const device = useLiveReading({
    service: 'kestro',
    stationId,
    ask: () => dataOf(getDeviceInfoClientApi({ stationId: stationId as string })),
    // Uses dialog and machine, which are declared further down; that works because the callback
    // runs only after the hook body is done.
    onMessage(text) {
      const message = readArmEvent(text)
      if (message === 'resetDone') dialog.close()
      // An abnormal device closes the gate only during a reset started here. Each recognised event
      // then settles the reset, 'resetDone' as a success and the others as a failure.
      if (message === 'deviceAbnormal' && machine.isResetting) setResetFailed(true)
      if (message) machine.settle(message === 'resetDone')
    },
  })

  const station = bay.current
  const closure = station && bayClosure(station, resetFailed)
  // A closed bay passes no station, so no obstacle dialog is raised over the closure notice.
  const dialog = useGateDialog(closure ? undefined : station, device.data)
  const { position, check } = useBayNearness(stationId, () => dialog.open('far'))
  const sendReset = useLatest(() =>
    updateDeviceStatusApi({ stationId: stationId as string, deviceFunctionOperateType: '3', ...position }),
  )
  const machine = useReset(device.data?.workStatus, sendReset)
  const steps = { station, checkDistance: check, openDialog: dialog.open }
  const wayOn = useWayOn(steps, device.read)
  const wayHome = useWayHome(steps, machine)

  // wayHome.busy counts as resetting too, so the button is already busy during the checks before
  // the arm gets its command.
  const button = station && gateButton(station, device.data, machine.isResetting || wayHome.busy)
  return {
    bay,
    userId,
    closure,
    device,
    button: button && (wayOn.busy || (button.act === 'goOn' && !isSettled)) ? { ...button, busy: true } : button,
    dialog,
    // The old dialog is closed first, because the reset may open 'far' or 'taken', which a later
    // close would wipe out.
    reset(isFree?: boolean) {
      dialog.close()
      wayHome.reset(isFree)
    },
    goOn: wayOn.goOn,
  }
}
