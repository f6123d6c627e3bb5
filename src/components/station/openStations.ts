/*
 * Asks for stations with the status opening, passing a position along, and turns missing data into
 * an empty list.
 */
import { dataOf } from '@/api/answer'
import type { LatLng } from '@/api/records'
import { getStoresApi } from '@/api/stations'
import { enum_status } from '@/constants/station'

export const anyStation = { isShort: true, f_total_score: 0 } as const

export const openStations = async ({ lat, lng }: LatLng) =>
  (await dataOf(getStoresApi({ ...anyStation, lat, lng, status: enum_status.opening }))) ?? []
