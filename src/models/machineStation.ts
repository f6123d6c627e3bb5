/*
 * Looks up a machine's station together with the partners whose payments it takes.
 */
import { dataOf, recordOf } from '@/api/answer'
import { getMicroFactoryInfoAPI, getMicroFactoryThirdCompanyAPI, type MachineStation } from '@/api/machineInfo'
import { remembered } from '@/api/remembered'

export interface StationOfMachine extends MachineStation {
  /** The partners whose payments the station takes, one letter for each. */
  thirdPay?: string[]
}

export const findStation = remembered(async (query: { deviceNo: string }): Promise<StationOfMachine> => {
  // Both are asked for at the same time, and if either promise rejects, the whole lookup fails.
  const [station, thirdPay] = await Promise.all([
    recordOf(getMicroFactoryInfoAPI(query)),
    dataOf(getMicroFactoryThirdCompanyAPI(query)),
  ])
  return { ...station, thirdPay: thirdPay ?? undefined }
})
