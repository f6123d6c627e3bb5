import { useEffect } from 'react'
import type { StationOfMachine } from '@/models/machineStation'
import { getDispatch } from '@/models/storeFactory'
import { redirectToWeb } from '@/platform/navigation'
import { useWhenOnTop } from '@/platform/page'
import { useLoad } from '@/platform/useLoad'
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
 * the web page that `insteadOf` names.
 */
export function useMachineStation(
  deviceNo: string,
  insteadOf: (station: StationOfMachine) => string | undefined = closedPage,
) {
  const found = useLoad(deviceNo || undefined, () => inTime(findStation(deviceNo)))
  const instead = found.data && insteadOf(found.data)
  const whenOnTop = useWhenOnTop()
  useEffect(() => {
    if (instead) whenOnTop(() => redirectToWeb(instead))
  }, [instead, whenOnTop])
  return { station: instead ? undefined : found.data, failed: found.failed && !found.data, reload: found.reload }
}
