import type { Numeric } from '@/api/records'
import type { IRefuelOrder } from '@/api/refuelling'

export interface PumpReading {
  /** Fen. */
  amount: number
  /** Millilitres. */
  quantity: number
}

interface SentReading {
  realtimeAmount?: Numeric
  realtimeQuantity?: Numeric
}

export const readingOf = (sent?: SentReading | null): PumpReading => ({
  amount: Number(sent?.realtimeAmount) || 0,
  quantity: Number(sent?.realtimeQuantity) || 0,
})

/** Comes as a record, or as its text; nothing for what can't be read. */
export function readPump(value: unknown) {
  try {
    return readingOf(typeof value === 'string' ? JSON.parse(value) : value)
  } catch {
    return undefined
  }
}

/** A pump only counts up: of two readings the larger one is the newer. */
export const newerOf = (one: PumpReading, other?: PumpReading) => (other && other.quantity > one.quantity ? other : one)

/** Yuan for a litre: by the lane's list, or else by what has flown; empty while nobody knows. */
export function litrePrice(
  prices: string | undefined,
  { oilProductNum = '' }: Partial<IRefuelOrder>,
  reading: PumpReading,
) {
  try {
    const listed = Number(JSON.parse(prices ?? '{}')[oilProductNum])
    if (listed) return (listed / 100).toFixed(2)
  } catch {
    // what has flown tells as well
  }
  const { amount, quantity } = reading
  return amount && quantity ? ((amount / quantity) * 10).toFixed(2) : ''
}

/** The step that the robot is at, 1 to 5; 0 before the first. */
export const stepOf = (progress?: Numeric) => Math.min(5, Number(progress) || 0)
