import { recordOf, succeeded } from '@/api/answer'
import { getMicroFactoryInfoAPI, getMicroFactoryThirdCompanyAPI, type MachineStation } from '@/api/machineInfo'
import { remembered } from '@/api/remembered'

export interface StationOfMachine extends MachineStation {
  /** The partners whose payments the station takes, one letter for each. */
  thirdPay?: string[]
}

export const findStation = remembered(async (query: { deviceNo: string }): Promise<StationOfMachine> => {
  const partners = getMicroFactoryThirdCompanyAPI(query).catch(() => undefined)
  const station = await recordOf(getMicroFactoryInfoAPI(query))
  const answer = await partners
  if (!succeeded(answer)) throw new Error('no partners')
  return { ...station, thirdPay: answer?.data ?? undefined }
})
