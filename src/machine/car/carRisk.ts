/*
 * Judges from the camera's answer whether a car is at risk in the machine.
 */
import type { MachineDevice } from '@/api/machineInfo'
import type { RecognisedCar } from '@/api/plates'

const OLD = 5
const TAKES_PICKUPS = 1

export interface CarRisk {
  car?: Partial<Pick<RecognisedCar, 'carName' | 'carYear'>>
  device?: Pick<MachineDevice, 'boxNum'>
  reminds: boolean
  mayBePickup: boolean
}

/** Parts of an old car may come off in the machine. */
export function riskOf({ car, device, reminds, mayBePickup }: CarRisk) {
  // An unknown year becomes NaN, which makes the age comparison false, so such a car isn't called
  // old.
  const { carName = '', carYear = Number.NaN } = car ?? {}
  const isPickup = device?.boxNum !== TAKES_PICKUPS && /皮卡|小卡/.test(carName)
  if (isPickup && !mayBePickup) return 'pickup'
  return reminds && new Date().getFullYear() - carYear >= OLD ? 'old' : undefined
}
