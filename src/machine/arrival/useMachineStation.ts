import { useEffect } from 'react'
import { useLoad } from '@/loading/useLoad'
import { findStation, type StationOfMachine } from '@/models/machineStation'
import { redirectToWeb } from '@/platform/navigation'
import { usePageShown, useWhenOnTop } from '@/platform/page'
import { closedPage } from './closedPage'

/** A station that the last page has read is shown at once, but nothing is sold while `isCurrent` is false. */
export function useStation(deviceNo: string) {
  const { data, failed, failure, reload } = useLoad(deviceNo || undefined, () => findStation({ deviceNo }))
  const isLost = failed && !data
  const station = data ?? (isLost ? undefined : findStation.known({ deviceNo }))
  const isShown = usePageShown() && !!station
  useEffect(() => (isShown ? findStation.keep({ deviceNo }) : undefined), [isShown, deviceNo])
  return { station, isCurrent: !!data, failed: isLost, failure, reload }
}

/** Opens the web page that `insteadOf` names if the machine takes no orders. */
export function useMachineStation(
  deviceNo: string,
  insteadOf: (station: StationOfMachine) => string | undefined = closedPage,
) {
  const found = useStation(deviceNo)
  const instead = found.station && insteadOf(found.station)
  const leadsTo = found.isCurrent ? instead : undefined
  const whenOnTop = useWhenOnTop()
  useEffect(() => {
    if (leadsTo) whenOnTop(() => redirectToWeb(leadsTo))
  }, [leadsTo, whenOnTop])
  return { ...found, station: instead ? undefined : found.station }
}
