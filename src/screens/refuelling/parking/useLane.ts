import { useRef, useState } from 'react'
import { recordOf } from '@/api/answer'
import { readLaneEvent } from '@/api/laneEvents'
import type { SourcePosition } from '@/api/records'
import { getStationInfoApi } from '@/api/refuelling'
import { LaneCheck } from '@/constants/refuelling'
import { useLiveReading } from '@/machine/state/useLiveReading'
import { showToast } from '@/platform/dialogs'
import { useLatest, usePageShow } from '@/platform/page'
import { useLanePosition } from '../shared/useLanePosition'

const PATIENCE = 10_000
const NOWHERE: SourcePosition = { sourceLongitude: '0', sourceLatitude: '0' }

/** The lane is read with the driver's position, because the service checks the distance. */
export function useLane(stationId: string | undefined) {
  const { locate } = useLanePosition()
  const position = useRef(NOWHERE)
  const [isLocated, setLocated] = useState(false)
  const isReading = useLatest(() => isLocated)

  const lane = useLiveReading({
    service: 'halvo',
    stationId: isLocated ? stationId : undefined,
    ask: () => recordOf(getStationInfoApi({ stationId: stationId as string, ...position.current })),
    onMessage(text) {
      const event = readLaneEvent(text)
      showToast(event.message?.msg)
      const { adaptiveStatus, validStatus } = event.lane ?? {}
      // this event has no result of the car's check, so the service is asked for it
      if (adaptiveStatus === LaneCheck.none || validStatus === LaneCheck.none) lane.read()
      else if (event.lane) lane.patch(event.lane)
    },
  })

  usePageShow(() => {
    if (!stationId) return
    const timer = setTimeout(setLocated, PATIENCE, true)
    locate().then(found => {
      clearTimeout(timer)
      if (found) position.current = found
      // a position that comes late counts as well
      if (found && isReading()) lane.read()
      setLocated(true)
    })
  })
  return lane
}
