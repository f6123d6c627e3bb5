import { recordOf } from '@/api/answer'
import { getUserOrderDetailApi, type IBayOrder } from '@/api/bayOrders'
import { type Id, sameId } from '@/api/records'
import { useLoad } from '@/loading/useLoad'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'

/** Reads an order for all pages that show it. */
export async function loadOrder(orderId: Id): Promise<IBayOrder> {
  const order = await recordOf(getUserOrderDetailApi({ orderId }))
  // the record may come without its own id
  const value = { ...order, orderId }
  getDispatch()({ type: 'kestroModel/updateKestroState', payload: { key: 'orderDetail', value } })
  return value
}

/** An order as it was read last, by this page or by the one on which it was rated. */
export function useFinishedOrder(orderId: string) {
  const { failed, failure, reload } = useLoad(orderId || undefined, () => loadOrder(orderId))
  const known = useSelector(({ kestroModel }) => kestroModel.orderDetail)
  const order = sameId(known?.orderId, orderId) ? known : undefined
  return { order, failed, failure, reload }
}
