import { dataOf } from '@/api/answer'
import { getUserAvailableOrderInfoApi } from '@/api/bayOrders'
import type { Id } from '@/api/records'
import { getStorage, setStorage } from '@/platform/storage'

const RENTED = 'Q_CWApp_RentedBay'

/** The service only finds the driver's order if the app names the bay, so the phone remembers it. */
export const rememberBay = (stationId: Id | undefined) => setStorage(RENTED, stationId)

export const findOwnOrder = async (stationId: Id) =>
  (await dataOf(getUserAvailableOrderInfoApi({ stationId })))?.orderId || undefined

export async function findRental() {
  const stationId = getStorage<Id>(RENTED)
  const orderId = stationId && (await findOwnOrder(stationId))
  if (stationId && orderId) return { stationId, orderId }
  rememberBay(undefined)
  return undefined
}
