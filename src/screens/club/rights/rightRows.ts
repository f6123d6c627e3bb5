import type { Id } from '@/api/records'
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

const rowOf = (name: string, places: [IUserEquity, ...IUserEquity[]]): RightRow => ({
  name,
  ids: places.map(({ id }) => id),
  // the first place is the driver's own, also where it was a gift
  holders: places.flatMap(({ mobile, carNo }, index) => (index && mobile) || carNo || []),
  endTime: places[0].endTime,
  isShared: places[0].equitiesId === SHARED,
})

/** The driver's rights as a list: places for several cars share a row. */
export const rowsOf = (groups: IEquityGroup[]) =>
  groups.flatMap(({ equitiesInfoVO, userEquitiesVOList }) => {
    const [first, ...others] = userEquitiesVOList
    const name = equitiesInfoVO?.name || '-'
    if (!first) return []
    if (first.equitiesId === SHARED) return [rowOf(name, [first, ...others])]
    return [first, ...others].map(place => rowOf(name, [place]))
  })
