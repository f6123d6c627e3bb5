import { useRef, useState } from 'react'
import { recordOf } from '@/api/answer'
import type { SourcePosition } from '@/api/records'
import { getStationInfoApi } from '@/api/refuelling'
import { useLiveReading } from '@/machine/useLiveReading'
import { showToast } from '@/platform/dialogs'
import { useLatest, usePageShow } from '@/platform/page'
import { readLaneMessage } from '../shared/laneMessages'
import { useLanePosition } from '../shared/useLanePosition'

const PATIENCE = 10_000
const NOWHERE: SourcePosition = { sourceLongitude: '0', sourceLatitude: '0' }

/** "0" is no news: what the service says of the car holds. */
const isNews = (key: string, value: unknown) =>
  !['adaptiveStatus', 'validStatus'].includes(key) || String(value) !== '0'
const KEYS = ['adaptiveStatus', 'validStatus', 'reverseStatus', 'carSite', 'deviceStatus']

/** A lane and the car in it, live. The service first wants to know how far away the driver is. */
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
      const message = readLaneMessage(text)
      if (message?.type === 'msg') showToast(message.msg)
      else if (!message || !KEYS.includes(message.key)) return
      else if (isNews(message.key, message.value)) lane.patch({ [message.key]: message.value })
      else lane.read()
    },
  })

  usePageShow(() => {
    if (!stationId) return
    const timer = setTimeout(setLocated, PATIENCE, true)
    locate().then(found => {
      clearTimeout(timer)
      if (found) position.current = found
      // also one that comes late
      if (found && isReading()) lane.read()
      setLocated(true)
    })
  })
  return lane
}
