/*
 * Finds out whether the driver stands at the bay by locating them and asking the service, and
 * reports a driver who is too far through onFar. check gives undefined without a station or
 * position, so callers may go on only when it is true. It also runs whenever the page is shown,
 * where failures are ignored; elsewhere they reach the caller.
 */
import { useCallback } from 'react'
import { dataOf } from '@/api/answer'
import { getStationDistanceClientApi } from '@/api/bay'
import { useLatest, usePageShow } from '@/platform/page'
import { useBayPosition } from '../shared/bayPosition'

export function useBayNearness(stationId: string | undefined, onFar: () => void) {
  const { position, locate } = useBayPosition()
  const tellFar = useLatest(onFar)
  const check = useCallback(async () => {
    const here = stationId && (await locate())
    if (!here) return undefined
    const answer = await dataOf(getStationDistanceClientApi({ stationId, ...here }))
    // An empty answer counts as too far as well.
    const isNear = answer?.checkEnable === true
    if (!isNear) tellFar()
    return isNear
  }, [stationId, locate, tellFar])
  usePageShow(() => void check().catch(() => undefined))
  return { position, check }
}
