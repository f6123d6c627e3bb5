import { listOf } from '@/api/answer'
import type { IPointOrder } from '@/api/mall'
import { sameId } from '@/api/records'
import { fetchRightListApi } from '@/api/rights'
import { useLoad } from '@/loading/useLoad'

/** Each of these is for one car. */
const UNLIMITED_WASHES = '1'

/** Whether what an order brought still waits for its car; nothing while nobody knows. */
export function useNeedsPlate(order: IPointOrder | undefined, isRight: boolean) {
  const { data } = useLoad(order && isRight ? `${order.id}` : undefined, async () => {
    const groups = await listOf(fetchRightListApi({ type: UNLIMITED_WASHES }))
    const isNew = (id: unknown) =>
      order?.userEquities.some(({ userEquitiesId }) => sameId(userEquitiesId, id as string))
    return groups.some(({ userEquitiesVOList }) => userEquitiesVOList.some(({ id, carNo }) => isNew(id) && !carNo))
  })
  return isRight ? data : false
}
