import type { IRefuelStore } from '@/api/refuelStores'
import { readAmount } from '@/utils/money'

export const addressOf = ({ provinceName = '', cityName = '', countyName = '', address }: IRefuelStore) =>
  [provinceName, cityName, countyName, address].join('')

/** To the next hundred metres; nothing where nobody knows. */
export function distanceOf({ distance }: Pick<IRefuelStore, 'distance'>, isLocated: boolean) {
  const kilometres = readAmount(distance)
  return isLocated && !Number.isNaN(kilometres) ? `${kilometres.toFixed(1)}km` : undefined
}
