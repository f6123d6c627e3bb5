import type { IRefuelOrder, IRefuelStation, PumpReading } from '@/api/refuelling'

/** A pump only counts up: of two readings the larger one is the newer. */
export const newerOf = (one: PumpReading, other?: PumpReading) =>
  other && (other.realtimeQuantity ?? 0) > (one.realtimeQuantity ?? 0) ? other : one

/** Yuan for a litre: by the lane's list, or else by what has flown; empty while nobody knows. */
export function litrePrice(
  prices: IRefuelStation['price'] | undefined,
  { oilProductNum }: Pick<IRefuelOrder, 'oilProductNum'>,
  { realtimeAmount, realtimeQuantity }: PumpReading,
) {
  const flown = realtimeAmount && realtimeQuantity && realtimeAmount / realtimeQuantity
  const price = prices?.[oilProductNum] || flown
  return price ? price.toFixed(2) : ''
}

/** The step that the robot is at, 1 to 5; 0 before the first. */
export const stepOf = (progress = 0) => Math.min(5, progress)
