/*
 * Builds the one-line address and the distance label of a store, where a missing distance reads
 * 0.0km.
 */
import type { IRefuelStore } from '@/api/refuelStores'

export const addressOf = ({ provinceName = '', cityName = '', countyName = '', address }: IRefuelStore) =>
  [provinceName, cityName, countyName, address].join('')

/** To the next hundred metres. */
export const distanceOf = ({ distance }: IRefuelStore) => `${(Number(distance) || 0).toFixed(1)}km`
