import { dataOf } from '@/api/answer'
import { getInServiceOrderOfCurrentUserApi, type IRefuelOrder } from '@/api/refuelling'
import { getStorage, setStorage } from '@/platform/storage'

type State = Partial<Pick<IRefuelOrder, 'oilStatus'>> | null | undefined

const isOneOf = (states: string[]) => (order: State) => states.includes(order?.oilStatus ?? '')

export const isRefuelling = isOneOf(['2'])
/** The robot has stopped, and the money was taken automatically. */
export const wasDeducted = isOneOf(['3'])
export const isUnpaid = isOneOf(['4', '5', '8'])
export const isFinished = isOneOf(['3', '6'])

/** `names` are the service's texts for the states. */
export const refuelState = (order: Pick<IRefuelOrder, 'oilStatus'>, names: Record<string, string> = {}) =>
  isUnpaid(order) ? '未付款' : (names[order.oilStatus] ?? '')

const REFUELLING = 'Q_CWApp_Refuelling'

/** The main page only asks for a running order on phones that have refuelled before. */
export const rememberRefuelling = () => setStorage(REFUELLING, true)

export async function findRefuelling() {
  if (!getStorage<boolean>(REFUELLING)) return undefined
  const order = await dataOf(getInServiceOrderOfCurrentUserApi())
  if (order && isRefuelling(order)) return { orderId: order.id, stationId: order.stationId }
  setStorage(REFUELLING, undefined)
  return undefined
}
