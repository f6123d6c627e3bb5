import { succeeded } from '@/api/answer'
import { getMicroFactoryInfoAPI, getMicroFactoryThirdCompanyAPI, type MachineStation } from '@/api/machineInfo'
import { headStart } from '@/utils/headStart'
import { newestOnly } from './newestOnly'
import { type EffectContext, getState } from './storeFactory'

interface MachineQuery {
  deviceNo: string
}

export interface StationOfMachine extends MachineStation {
  /** The partners whose payments it takes, a letter each. */
  thirdPay?: string[]
}

/** Finds the station behind a machine's number. Without both answers there is no record. */
async function findStation(query: MachineQuery) {
  const result = await Promise.all([getMicroFactoryInfoAPI(query), getMicroFactoryThirdCompanyAPI(query)])
  const [{ data: station }, { data: partners }] = result
  const factoryBasicInfo: StationOfMachine | undefined =
    station && result.every(answer => succeeded(answer)) ? { ...station, thirdPay: partners ?? undefined } : undefined
  return { result, factoryBasicInfo }
}

const early = headStart<Awaited<ReturnType<typeof findStation>>>()

/** Asks for the station of a machine whose page is still to come, once there is a session. */
export const askAhead = (deviceNo: string, session?: Promise<unknown>) =>
  early.give(deviceNo, session ? session.then(() => findStation({ deviceNo })) : findStation({ deviceNo }))

/** The machine's station, if the page before this one has looked it up. */
export function stationAtHand(deviceNo: string) {
  const known = getState().autowashModel.factoryBasicInfo
  return known?.factoryDevice.deviceNo === deviceNo ? known : undefined
}

/** The effect of the model that holds the station of one machine. */
export function stationLookup() {
  const request = newestOnly()
  return async (
    { payload }: { payload: MachineQuery },
    { call, put, select }: EffectContext,
  ): ReturnType<typeof findStation> => {
    const isNewest = request()
    const known = select(state => state.autowashModel.factoryBasicInfo)
    // what was known and chosen at another machine must not reach this one, even if it isn't found
    if (known && known.factoryDevice.deviceNo !== payload.deviceNo) put({ type: 'reset' })
    const found = await call(() => early.take(payload.deviceNo) ?? findStation(payload))
    if (found.factoryBasicInfo && isNewest()) put({ type: 'updateMicroFactoryInfo', payload: found })
    return found
  }
}
