import { useEffect } from 'react'
import { useLoad } from '@/loading/useLoad'
import { findStation, type StationOfMachine } from '@/models/machineStation'
import { redirectToWeb } from '@/platform/navigation'
import { usePageShown, useWhenOnTop } from '@/platform/page'
import { inTime } from '@/utils/inTime'
import { closedPage } from './closedPage'

/**
 * The station behind a machine's number. One that was known a moment ago draws the screen at once; until it has been
 * read anew, `isCurrent` is false and nothing is sold.
 */
export function useStation(deviceNo: string) {
  const { data, failed, reload } = useLoad(deviceNo || undefined, () => inTime(findStation({ deviceNo })))
  const isLost = failed && !data
  const station = data ?? (isLost ? undefined : findStation.known({ deviceNo }))
  const isShown = usePageShown() && !!station
  useEffect(() => (isShown ? findStation.keep({ deviceNo }) : undefined), [isShown, deviceNo])
  return { station, isCurrent: !!data, failed: isLost, reload }
}

/**
 * The same for a machine that has to take orders. Otherwise the page gives way to the web page that `insteadOf` names.
 */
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
