import { type Id, sameId } from '@/api/records'
import type { IEquityGroup, IUserEquity } from '@/api/rights'

/** This kind has places for several cars, which are looked after together. */
const SHARED = 5

export interface RightRow {
  name: string
  /** Of all its places. */
  ids: Id[]
  /** Whose cars use it: plates, and the phones of friends. */
  holders: string[]
  endTime?: number
  isShared: boolean
}

/** The first place by its plate, which is the driver's own as a rule; of friends the owner knows the phone. */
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

/** The driver's rights as a list: places for several cars share a row. */
export const rowsOf = (groups: IEquityGroup[], driver?: Id) =>
  groups.flatMap(({ equitiesInfoVO, userEquitiesVOList }) => {
    const [first, ...others] = userEquitiesVOList
    const name = equitiesInfoVO?.name || '-'
    if (!first) return []
    if (first.equitiesId === SHARED) return [rowOf(name, [first, ...others], driver)]
    return [first, ...others].map(place => rowOf(name, [{ ...place, mobile: '' }]))
  })
