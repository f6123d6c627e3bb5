/*
 * Tells after a purchase whether one of the rights just bought still lacks a plate. It matches the
 * driver's unlimited washes against the ids in the order.
 */
import { listOf } from '@/api/answer'
import type { IPointOrder } from '@/api/mall'
import { sameId } from '@/api/records'
import { fetchRightListApi } from '@/api/rights'
import { enum_right_list } from '@/constants/mall'
import { useLoad } from '@/loading/useLoad'

/** Undefined while that isn't known. */
export function useNeedsPlate(order: IPointOrder | undefined, isRight: boolean) {
  const { data } = useLoad(order && isRight ? `${order.id}` : undefined, async () => {
    const groups = await listOf(fetchRightListApi({ type: enum_right_list.unlimitedWashes }))
    const isNew = (id: unknown) =>
      order?.userEquities.some(({ userEquitiesId }) => sameId(userEquitiesId, id as string))
    // Both conditions must hold for the same right, so an older right without a plate doesn't
    // count.
    return groups.some(({ userEquitiesVOList }) => userEquitiesVOList.some(({ id, carNo }) => isNew(id) && !carNo))
  })
  return isRight ? data : false
}
