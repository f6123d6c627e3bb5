import { stationAtHand } from '@/models/machineStation'
import { getDispatch } from '@/models/storeFactory'
import { inBayVariant } from '@/running/inBay'
import { inTime } from '@/utils/inTime'

async function lookUp(deviceNo: string) {
  const asked = getDispatch()({ type: 'autowashModel/getMicroFactoryInfo', payload: { deviceNo } })
  return (await inTime(asked)).factoryBasicInfo
}

/**
 * The in-bay machine with this number and its station; fails when there is none, or no answer. The second page of a wash
 * takes over what the first has found.
 */
export async function findMachine(deviceNo: string, isSecondPage = false) {
  const station = (isSecondPage && stationAtHand(deviceNo)) || (await lookUp(deviceNo))
  const variant = station && inBayVariant(station)
  if (!variant) throw new Error('no in-bay machine')
  return { station, variant }
}
