import { getDispatch } from '@/models/storeFactory'
import { inTime } from '@/utils/inTime'
import { inBayVariant } from '@/wash/machine/inBay'

/** The in-bay machine with this number and its station; fails when there is none, or no answer. */
export async function findMachine(deviceNo: string) {
  const asked = getDispatch()({ type: 'autowashModel/getMicroFactoryInfo', payload: { deviceNo } })
  const { factoryBasicInfo: station } = await inTime(asked)
  const variant = station && inBayVariant(station)
  if (!variant) throw new Error('no in-bay machine')
  return { station, variant }
}
