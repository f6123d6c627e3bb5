import type { IRefuelOrder } from '@/api/refuelling'

type State = Partial<Pick<IRefuelOrder, 'oilStatus'>> | null | undefined

const isOneOf = (states: string[]) => (order: State) => states.includes(order?.oilStatus ?? '')

export const isRefuelling = isOneOf(['2'])
/** Stopped, and paid without the driver. */
export const wasDeducted = isOneOf(['3'])
export const isUnpaid = isOneOf(['4', '5', '8'])
export const isFinished = isOneOf(['3', '6'])

/** `names` are the service's own words for its states. */
export const refuelState = (order: Pick<IRefuelOrder, 'oilStatus'>, names: Record<string, string> = {}) =>
  isUnpaid(order) ? '未付款' : (names[order.oilStatus] ?? '')
