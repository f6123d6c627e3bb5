import { useRef, useState } from 'react'
import { microSaveOrUpdateUserKeyValueApi } from '@/api/user'
import { useLoad } from '@/loading/useLoad'
import { useRetry } from '@/loading/useRetry'
import type { StationOfMachine } from '@/models/machineStation'
import { useSelector } from '@/models/useSelector'
import { useCountdown } from '@/platform/timing'
import { GRANTS, useGrant } from '../arrival/useGrants'
import { riskOf } from './carRisk'
import { findCamera, recogniseCar } from './plateReading'

/** In milliseconds. The driver can go on without an answer of the camera, which still counts if it comes later. */
const PATIENCE = 8000

/** The camera's record is loaded in advance, but the camera only looks once the car is parked. */
function useCamera(station: StationOfMachine | undefined, isParked: boolean) {
  const camera = useLoad(station?.id, () => findCamera(station as StationOfMachine))
  const [since, look] = useState<number>()
  if (station && isParked && since === undefined) look(Date.now())
  const isLooking = station && since !== undefined && camera.settled
  const { data, settled, failed, reload } = useLoad(isLooking ? station.id : undefined, () =>
    recogniseCar(station as StationOfMachine, camera.data),
  )
  useRetry(failed, reload)
  const secondsLeft = useCountdown(since && since + PATIENCE)
  return { data, settled: settled || (since !== undefined && secondsLeft === 0) }
}

/** Every order has to go through `check`, which asks the driver first if there is a risk for the car. */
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
    plate: seen.data?.carPlateNumber ?? '',
    /** True once the camera has looked, successful or not, or has taken too long. */
    isSeen: seen.settled,
    /** Calls `next` at once, or after the driver has agreed to the risk. */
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
      onAccept() {
        accepted.current = true
        ask(undefined)
        goOn.current?.()
      },
    },
  }
}

export type CarSafety = ReturnType<typeof useCarSafety>
