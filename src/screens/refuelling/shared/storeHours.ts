/*
 * Tells whether a store is open, about to close or closed, from its simple start and end times;
 * both functions give undefined when the hours are incomplete.
 */
import type { IRefuelStore } from '@/api/refuelStores'
import { isOutsideHours } from '@/utils/openingHours'

type Hours = Pick<IRefuelStore, 'businessStartTimeSimple' | 'businessEndTimeSimple'>

const SOON = 30 * 60_000
/** The service sends this time when nobody has entered an end. */
const NO_END = '00:00'

export function hoursOf({ businessStartTimeSimple: startTime, businessEndTimeSimple: endTime }: Hours) {
  return startTime && endTime && endTime !== NO_END ? { startTime, endTime } : undefined
}

type Business = '营业中' | '即将打烊' | '不在营业时间'

export function businessOf(store: Hours, now = new Date()): Business | undefined {
  const hours = hoursOf(store)
  if (!hours) return undefined
  if (isOutsideHours([hours], now)) return '不在营业时间'
  // Open now but not in 30 minutes means closing soon: with an end of 22:00, that begins at 21:30.
  return isOutsideHours([hours], new Date(now.getTime() + SOON)) ? '即将打烊' : '营业中'
}
