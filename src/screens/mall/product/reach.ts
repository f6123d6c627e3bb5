/*
 * Sums up the nearest stations of a package's coupons: the shortest distance, those within a
 * limit, and whether one station serves them all.
 */
import type { Usable } from '@/api/mall'

/** In metres. */
export function nearestOf(entries: Usable[]) {
  const distances = entries.flatMap(({ nearestUsableFactory }) => nearestUsableFactory?.distance ?? [])
  // Math.min without arguments gives Infinity, hence the check.
  return distances.length ? Math.min(...distances) : undefined
}

/**
 * A station without a distance counts as within reach, as does one exactly at the limit. The
 * entries given are left unchanged.
 */
export const withinReach = <Entry extends Usable>(entries: Entry[], limit: number) =>
  entries.map(entry =>
    (entry.nearestUsableFactory?.distance ?? 0) > limit ? { ...entry, nearestUsableFactory: undefined } : entry,
  )

/** Whether one station takes all coupons. The numbers are those of analytics. */
export const Spread = { none: 0, oneStation: 1, several: -1 } as const
export type Spread = (typeof Spread)[keyof typeof Spread]

export function spreadOf(entries: Usable[]): Spread {
  // A coupon without a station adds an empty id, so stations 1 and none make two ids and read as
  // several.
  const ids = new Set(entries.map(({ nearestUsableFactory }) => String(nearestUsableFactory?.id ?? '')))
  if (ids.size > 1) return Spread.several
  return ids.size === 0 || ids.has('') ? Spread.none : Spread.oneStation
}
