import { microCheckOrderAgreeRecordApi } from '@/api/agreements'
import { dataOf } from '@/api/answer'
import { getMachineStateAPI } from '@/api/machines'
import { type Id, sameId } from '@/api/records'
import { AgreementType } from '@/constants/orders'
import type { StationOfMachine } from '@/models/machineStation'
import { getStorage } from '@/platform/storage'

/** The machine's states in which a car is about to drive in. */
const EXPECTS_CAR = [1, 2]

function isAccepted(userId?: Id) {
  const reader = getStorage<Id>('Q_CWMini_SupportWashVehicleUserId')
  return !!getStorage('Q_CWMini_SupportWashVehicle') && (!reader || sameId(reader, userId))
}

interface Arrival {
  needsNotice: boolean
  heardAt: number
}

/** If the machine or the service doesn't answer, the driver can go on. */
export async function checkArrival({ factoryDevice }: StationOfMachine, userId?: Id): Promise<Arrival> {
  const state = await dataOf(getMachineStateAPI({ boxId: factoryDevice.boxUid })).catch(() => null)
  const heardAt = state?.triggerTime ?? 0
  if (!EXPECTS_CAR.includes(state?.status ?? 0) || isAccepted(userId)) return { needsNotice: false, heardAt }
  const hasAgreed = await dataOf(microCheckOrderAgreeRecordApi({ type: AgreementType.PACKBEFOR })).catch(() => true)
  return { needsNotice: !hasAgreed, heardAt }
}
