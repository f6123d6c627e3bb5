import type { Right } from '../coupons/ownedRights'
import type { addRightCalls } from '../coupons/rightCalls'
import type { PointOrder } from './pointOrders'

export type RightCalls = ReturnType<typeof addRightCalls>

const FIELD = 'userEquitiesVOList'

/** An order shows the places that it gave with their present plates, so they are read at each request. */
export function showPlaces({ delivered }: PointOrder, places: Right[], { recordOf }: Pick<RightCalls, 'recordOf'>) {
  const others = Object.getOwnPropertyDescriptor(delivered, FIELD)?.get
  Object.defineProperty(delivered, FIELD, {
    enumerable: true,
    configurable: true,
    get: () => [...(others?.() ?? []), ...places.map(recordOf)],
  })
}
