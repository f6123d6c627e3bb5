import type { IRefuelStore } from '@/api/refuelStores'
import { simpleTimeToTime } from '@/utils/dates'
import { isOutsideHours } from '@/utils/openingHours'

type Hours = Pick<IRefuelStore, 'businessStartTimeSimple' | 'businessEndTimeSimple'>

const SOON = 30 * 60_000

/** When a store is open, as HH:MM; nothing where nobody has said so. */
export function hoursOf({ businessStartTimeSimple: start, businessEndTimeSimple: end }: Hours) {
  if (start == null || start === '' || !Number(String(end ?? '').replace(':', ''))) return undefined
  return { startTime: simpleTimeToTime(start), endTime: simpleTimeToTime(end) }
}

type Business = '营业中' | '即将打烊' | '不在营业时间'

export function businessOf(store: Hours, now = new Date()): Business | undefined {
  const hours = hoursOf(store)
  if (!hours) return undefined
  if (isOutsideHours([hours], now)) return '不在营业时间'
  return isOutsideHours([hours], new Date(now.getTime() + SOON)) ? '即将打烊' : '营业中'
}
