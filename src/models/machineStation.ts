import { recordOf, succeeded } from '@/api/answer'
import { getMicroFactoryInfoAPI, getMicroFactoryThirdCompanyAPI, type MachineStation } from '@/api/machineInfo'
import { remembered } from '@/api/remembered'

export interface StationOfMachine extends MachineStation {
  /** The partners whose payments it takes, a letter each. */
  thirdPay?: string[]
}

/** Finds the station behind a machine's number. Without both answers there is no record. */
export const findStation = remembered(async (query: { deviceNo: string }): Promise<StationOfMachine> => {
  const partners = getMicroFactoryThirdCompanyAPI(query).catch(() => undefined)
  const station = await recordOf(getMicroFactoryInfoAPI(query))
  const answer = await partners
  if (!succeeded(answer)) throw new Error('no partners')
  return { ...station, thirdPay: answer?.data ?? undefined }
})
