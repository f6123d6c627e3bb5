import type { IRefuelOrder, IRefuelStation, PumpReading } from '@/api/refuelling'

/** A pump only counts up, so the larger of two readings is the newer one. */
export const newerOf = (one: PumpReading, other?: PumpReading) =>
  other && (other.realtimeQuantity ?? 0) > (one.realtimeQuantity ?? 0) ? other : one

/** In yuan, from the lane's price list or else from the pump's reading. */
export function litrePrice(
  prices: IRefuelStation['price'] | undefined,
  { oilProductNum }: Pick<IRefuelOrder, 'oilProductNum'>,
  { realtimeAmount, realtimeQuantity }: PumpReading,
) {
  const flown = realtimeAmount && realtimeQuantity && realtimeAmount / realtimeQuantity
  const price = prices?.[oilProductNum] || flown
  return price ? price.toFixed(2) : ''
}

export const stepOf = (progress = 0) => Math.min(5, progress)
