import type { IRefuelOrder } from '@/api/refuelling'

const UNPAID = ['4', '5', '8']

/** `names` are the service's own words for its states. */
export const refuelState = ({ oilStatus }: Pick<IRefuelOrder, 'oilStatus'>, names: Record<string, string> = {}) =>
  UNPAID.includes(String(oilStatus)) ? '未付款' : (names[oilStatus] ?? '')
