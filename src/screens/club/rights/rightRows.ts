import { type Id, sameId } from '@/api/records'
import type { IEquityGroup, IUserEquity } from '@/api/rights'

/** The id of the right that has places for several cars. */
const SHARED = 5

export interface RightRow {
  name: string
  ids: Id[]
  holders: string[]
  endTime?: number
  isShared: boolean
}

/** The first place is usually the driver's own, shown by its plate; friends are known by their phone numbers. */
function holderOf({ userId, mobile, carNo }: IUserEquity, index: number, driver?: Id) {
  if (index) return mobile || carNo || []
  return carNo || (!sameId(userId, driver) && mobile) || []
}

const rowOf = (name: string, places: [IUserEquity, ...IUserEquity[]], driver?: Id): RightRow => ({
  name,
  ids: places.map(({ id }) => id),
  holders: places.flatMap((place, index) => holderOf(place, index, driver)),
  endTime: places[0].endTime,
  isShared: places[0].equitiesId === SHARED,
})

export const rowsOf = (groups: IEquityGroup[], driver?: Id) =>
  groups.flatMap(({ equitiesInfoVO, userEquitiesVOList }) => {
    const [first, ...others] = userEquitiesVOList
    const name = equitiesInfoVO?.name || '-'
    if (!first) return []
    if (first.equitiesId === SHARED) return [rowOf(name, [first, ...others], driver)]
    return [first, ...others].map(place => rowOf(name, [{ ...place, mobile: '' }]))
  })
