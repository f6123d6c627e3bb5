import type { MachineDevice } from '@/api/machineInfo'
import type { RecognisedCar } from '@/api/plates'

const OLD = 5
/** Machines with this mark take pickups. */
const TAKES_PICKUPS = 1

export interface CarRisk {
  car?: Partial<Pick<RecognisedCar, 'carName' | 'carYear'>>
  device?: Pick<MachineDevice, 'boxNum'>
  /** The driver wants to be asked about an old car. */
  reminds: boolean
  /** The operator lets this driver wash a pickup here. */
  mayBePickup: boolean
}

/** What speaks against washing the car: it is a pickup, which isn't washed, or so old that parts may come off. */
export function riskOf({ car, device, reminds, mayBePickup }: CarRisk) {
  const { carName = '', carYear = Number.NaN } = car ?? {}
  const isPickup = device?.boxNum !== TAKES_PICKUPS && /皮卡|小卡/.test(carName)
  if (isPickup && !mayBePickup) return 'pickup'
  return reminds && new Date().getFullYear() - carYear >= OLD ? 'old' : undefined
}
