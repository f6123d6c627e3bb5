import { recordOf } from '@/api/answer'
import { getUserOrderDetailApi, type IBayOrder } from '@/api/bayOrders'
import { type Id, sameId } from '@/api/records'
import { useLoad } from '@/loading/useLoad'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'

export async function loadOrder(orderId: Id): Promise<IBayOrder> {
  const order = await recordOf(getUserOrderDetailApi({ orderId }))
  // the service may leave out the order's own id
  const value = { ...order, orderId }
  getDispatch()({ type: 'kestroModel/updateKestroState', payload: { key: 'orderDetail', value } })
  return value
}

/** The order comes from the store, so that a new rating shows on the order's page at once. */
export function useFinishedOrder(orderId: string) {
  const { failed, failure, reload } = useLoad(orderId || undefined, () => loadOrder(orderId))
  const known = useSelector(({ kestroModel }) => kestroModel.orderDetail)
  const order = sameId(known?.orderId, orderId) ? known : undefined
  return { order, failed, failure, reload }
}
