/*
 * Turns the page's address into a filter for the map's markers. The first matching entry of
 * `finders` loads the station ids, which are then stored under that entry's mark.
 */
import { useMemo } from 'react'
import { getActivitySite19 } from '@/api/activities'
import { dataOf, listOf } from '@/api/answer'
import { getTicketUseFactoryApi } from '@/api/coupons'
import { getEquitiesDetail } from '@/api/rights'
import type { StationFilter } from '@/components/station/stationMarkers'
import { useFailureToast } from '@/loading/useFailureToast'
import { useLoad } from '@/loading/useLoad'
import { useRetry } from '@/loading/useRetry'

type Query = Record<string, string>

const USUAL_RIGHT = '2'

interface Found {
  ids: StationFilter['factoryScreenData']
  hasRight?: boolean
}

/**
 * Parameters that are missing or empty are left out of the request.
 */
const findCouponStations = async ({ f_ticket_id, templateId }: Query): Promise<Found> => ({
  ids: await listOf(
    getTicketUseFactoryApi({ ...(f_ticket_id && { ticketId: f_ticket_id }), ...(templateId && { templateId }) }),
  ),
})

const findGroupStations = async ({ groupId = '' }: Query): Promise<Found> => ({
  ids: await listOf(getActivitySite19({ groupId })),
})

async function findRightStations({ smoothId }: Query): Promise<Found> {
  const right = await dataOf(getEquitiesDetail({ equitiesId: smoothId || USUAL_RIGHT }))
  // An answer without such a list means false; undefined is kept for "not loaded" and for filters
  // that aren't about a right.
  return { ids: right?.availableFactoryIds ?? [], hasRight: !!right?.userEquitiesVOList?.length }
}

/** The first of these keys in the page's address decides which stations the map marks. */
const finders: [key: string, mark: 'coupon' | 'activity', find: (query: Query) => Promise<Found>][] = [
  ['coupon', 'coupon', findCouponStations],
  ['activity19', 'activity', findGroupStations],
  ['washSmooth', 'activity', findRightStations],
]

export function useStationFilter(query: Query) {
  // Without a matching key all three are undefined, and the page shows its usual stations.
  const [key, mark, find] = finders.find(([key]) => query[key]) ?? []
  // The cast relies on the loader not being called while `key` is undefined.
  const { data, failed, failure, reload } = useLoad(key, () => (find as typeof findCouponStations)(query))
  useFailureToast(failure)
  useRetry(failed, reload)
  // Keeps the same object between renders until its content changes, so the markers needn't be
  // worked out again.
  const filters = useMemo(
    () => (mark && data ? { [mark]: { factoryScreenData: data.ids, type: query.useType } } : {}),
    [mark, data, query.useType],
  )
  // Stays true after a failure without data, so unfiltered stations don't appear.
  return { isWaiting: !!key && !data, filters, hasRight: data?.hasRight, failed }
}
