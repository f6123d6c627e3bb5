import { dataOf } from '@/api/answer'
import { getUserAvailableOrderInfoApi } from '@/api/bayOrders'
import type { Id } from '@/api/records'
import { getStorage, setStorage } from '@/platform/storage'
import { inTime } from '@/utils/inTime'

const RENTED = 'Q_CWApp_RentedBay'

/** The service tells of a rental only where somebody asks for its bay. */
export const rememberBay = (stationId: Id | undefined) => setStorage(RENTED, stationId)

/** The order that the driver still has at a bay. */
export const findOwnOrder = async (stationId: Id) =>
  (await inTime(dataOf(getUserAvailableOrderInfoApi({ stationId }))))?.orderId || undefined

/** The order at the bay that this phone was last used for; nothing once it is over. */
export async function findRental() {
  const stationId = getStorage<Id>(RENTED)
  const orderId = stationId && (await findOwnOrder(stationId))
  if (stationId && orderId) return { stationId, orderId }
  rememberBay(undefined)
  return undefined
}
