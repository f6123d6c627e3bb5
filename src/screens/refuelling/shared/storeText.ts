import type { IRefuelStore } from '@/api/refuelStores'

export const addressOf = ({ provinceName, cityName, countyName, address }: IRefuelStore) =>
  [provinceName, cityName, countyName, address].join('')

/** To the next hundred metres; nothing where nobody knows. */
export const distanceOf = ({ distance }: Pick<IRefuelStore, 'distance'>, isLocated: boolean) =>
  isLocated && distance !== undefined ? `${distance.toFixed(1)}km` : undefined
