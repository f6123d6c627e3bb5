/*
 * Builds the address and distance texts of a store.
 */
import type { IRefuelStore } from '@/api/refuelStores'

export const addressOf = ({ provinceName, cityName, countyName, address }: IRefuelStore) =>
  [provinceName, cityName, countyName, address].join('')

/**
 * A distance of 0 still gives "0.0km"; 2.34 gives "2.3km".
 */
export const distanceOf = ({ distance }: Pick<IRefuelStore, 'distance'>, isLocated: boolean) =>
  isLocated && distance !== undefined ? `${distance.toFixed(1)}km` : undefined
