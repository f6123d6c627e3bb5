import { microCheckOrderAgreeRecordApi } from '@/api/agreements'
import { dataOf } from '@/api/answer'
import { getMachineStateAPI } from '@/api/machines'
import { type Id, sameId } from '@/api/records'
import { AgreementType } from '@/constants/orders'
import type { StationOfMachine } from '@/models/machineStation'
import { getStorage } from '@/platform/storage'

/** States in which a car is about to drive in: whoever hasn't read the notice of unfit cars reads it first. */
const EXPECTS_CAR = [1, 2]

/** Whether the phone remembers that this driver has accepted the notice. */
function isAccepted(userId?: Id) {
  const reader = getStorage<Id>('Q_CWMini_SupportWashVehicleUserId')
  return !!getStorage('Q_CWMini_SupportWashVehicle') && (!reader || sameId(reader, userId))
}

interface Arrival {
  /** The driver has yet to learn which cars can't be washed. */
  needsNotice: boolean
  /** When the machine's box last told of itself. */
  heardAt: number
}

/** What is known of the machine when a driver comes. Nobody is kept out by what can't be read. */
export async function checkArrival({ factoryDevice }: StationOfMachine, userId?: Id): Promise<Arrival> {
  const state = await dataOf(getMachineStateAPI({ boxId: factoryDevice.boxUid })).catch(() => null)
  const heardAt = state?.triggerTime ?? 0
  if (!EXPECTS_CAR.includes(state?.status ?? 0) || isAccepted(userId)) return { needsNotice: false, heardAt }
  const hasAgreed = await dataOf(microCheckOrderAgreeRecordApi({ type: AgreementType.PACKBEFOR })).catch(() => true)
  return { needsNotice: !hasAgreed, heardAt }
}
