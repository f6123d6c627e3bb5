import { useEffect, useState } from 'react'
import { useLoad } from '@/loading/useLoad'
import { type StationOfMachine, stationAtHand } from '@/models/machineStation'
import { getDispatch } from '@/models/storeFactory'
import { redirectToWeb } from '@/platform/navigation'
import { useWhenOnTop } from '@/platform/page'
import { inTime } from '@/utils/inTime'
import { closedPage } from './closedPage'

async function findStation(deviceNo: string) {
  const { factoryBasicInfo } = await getDispatch()({
    type: 'autowashModel/getMicroFactoryInfo',
    payload: { deviceNo },
  })
  if (!factoryBasicInfo) throw new Error('no such machine')
  return factoryBasicInfo
}

/**
 * The station behind a machine's code, once it is known that the machine takes orders. Otherwise the page gives way to
 * the web page that `insteadOf` names. The second page of a wash takes over what the first has found.
 */
export function useMachineStation(
  deviceNo: string,
  insteadOf: (station: StationOfMachine) => string | undefined = closedPage,
  isSecondPage = false,
) {
  const [atHand] = useState(() => (isSecondPage ? stationAtHand(deviceNo) : undefined))
  const found = useLoad(atHand ? undefined : deviceNo || undefined, () => inTime(findStation(deviceNo)))
  const station = atHand ?? found.data
  const instead = station && insteadOf(station)
  const whenOnTop = useWhenOnTop()
  useEffect(() => {
    if (instead) whenOnTop(() => redirectToWeb(instead))
  }, [instead, whenOnTop])
  return { station: instead ? undefined : station, failed: found.failed && !found.data, reload: found.reload }
}
