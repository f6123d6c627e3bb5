import { useRef, useState } from 'react'
import { microSaveOrUpdateUserKeyValueApi } from '@/api/user'
import { useLoad } from '@/loading/useLoad'
import type { StationOfMachine } from '@/models/machineStation'
import { useSelector } from '@/models/useSelector'
import { useCountdown } from '@/platform/timing'
import { GRANTS, useGrant } from '../arrival/useGrants'
import { riskOf } from './carRisk'
import { findCamera, recogniseCar } from './plateReading'

/** Nobody waits longer for the camera; what it says later still counts. */
const PATIENCE = 8000

/** The camera looks once the car is first reported parked. It is looked up while that is still to come. */
function useCamera(station: StationOfMachine | undefined, isParked: boolean) {
  const camera = useLoad(station?.id, () => findCamera(station as StationOfMachine))
  const [since, look] = useState<number>()
  if (station && isParked && since === undefined) look(Date.now())
  const isLooking = station && since !== undefined && camera.settled
  const { data, settled } = useLoad(isLooking ? station.id : undefined, () =>
    recogniseCar(station as StationOfMachine, camera.data),
  )
  const secondsLeft = useCountdown(since && since + PATIENCE)
  return { data, settled: settled || (since !== undefined && secondsLeft === 0) }
}

/**
 * The car as the machine's camera sees it, and whether it may be washed. An order goes through `check`, which asks the
 * driver first where something speaks against it.
 */
export function useCarSafety(station: StationOfMachine | undefined, isParked: boolean) {
  const { userId, safetyStatus } = useSelector(({ userModel }) => userModel.userInfo)
  const seen = useCamera(station, isParked)
  const grant = useGrant(station?.factoryDevice.deviceNo, userId, GRANTS.pickup)
  const [changed, change] = useState<{ userId?: number | string; reminds: boolean }>()
  const reminds = changed && changed.userId === userId ? changed.reminds : !safetyStatus
  const [asking, ask] = useState<'old' | 'pickup'>()
  const accepted = useRef(false)
  const goOn = useRef<() => void>(undefined)

  function switchReminder() {
    change({ userId, reminds: !reminds })
    if (!userId) return
    const keyValuePairCommandList = [{ keyName: 'f_safety_status', keyValue: reminds ? 1 : 0 } as const]
    microSaveOrUpdateUserKeyValueApi({ userId, keyValuePairCommandList }).catch(() => undefined)
  }

  return {
    car: seen.data,
    /** Empty when none was read. */
    plate: seen.data?.carPlateNumber ?? '',
    /** The camera has looked, with or without a result, or takes too long. */
    isSeen: seen.settled,
    /** Runs what comes next, after the driver's consent if the car needs one. `onRisk` hears of such a car. */
    check(next: () => void, onRisk?: () => void) {
      const risk = riskOf({ car: seen.data, device: station?.factoryDevice, reminds, mayBePickup: grant.isGranted })
      if (!risk || (risk === 'old' && accepted.current)) return next()
      goOn.current = next
      ask(risk)
      onRisk?.()
    },
    popup: {
      risk: asking,
      station,
      picture: seen.data?.imgUrl,
      reminds,
      onSwitchReminder: switchReminder,
      onStop: () => ask(undefined),
      /** For this order. */
      onAccept() {
        accepted.current = true
        ask(undefined)
        goOn.current?.()
      },
    },
  }
}

export type CarSafety = ReturnType<typeof useCarSafety>
