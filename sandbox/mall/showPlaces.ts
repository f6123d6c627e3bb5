import type { Right } from '../coupons/ownedRights'
import type { addRightCalls } from '../coupons/rightCalls'
import type { PointOrder } from './pointOrders'

export type RightCalls = ReturnType<typeof addRightCalls>

/** An order shows the places that it gave as they are now, with the plates that they have got since. */
export const showPlaces = ({ delivered }: PointOrder, places: Right[], { recordOf }: Pick<RightCalls, 'recordOf'>) =>
  void Object.defineProperty(delivered, 'userEquitiesVOList', {
    enumerable: true,
    get: () => places.map(recordOf),
  })
