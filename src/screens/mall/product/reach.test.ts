/*
 * Checks how the stations of a package are summed up, with a limit of 5000 metres.
 */
import { expect, it } from 'vitest'
import type { Usable } from '@/api/mall'
import { nearestOf, Spread, spreadOf, withinReach } from './reach'

const at = (id: number, distance: number): Usable => ({
  nearestUsableFactory: { id, name: `站点${id}`, address: '', distance },
})
const nowhere: Usable = {}

it.each<[string, Usable[], Spread, number | undefined]>([
  ['one station takes everything', [at(1, 1200), at(1, 1200)], Spread.oneStation, 1200],
  ['each coupon has its own', [at(1, 1200), at(2, 800)], Spread.several, 800],
  ['one coupon has none nearby', [at(1, 1200), nowhere], Spread.several, 1200],
  ['all stations are too far away', [at(1, 9000), at(2, 7000)], Spread.none, 7000],
  ['no station is known', [nowhere], Spread.none, undefined],
  ['there are no coupons', [], Spread.none, undefined],
])('%s', (_, entries, spread, nearest) => {
  // Only the spread is taken after the limit. The nearest distance comes from the unfiltered
  // entries, so stations at 9000 and 7000 metres give no spread but still 7000.
  expect(spreadOf(withinReach(entries, 5000))).toBe(spread)
  expect(nearestOf(entries)).toBe(nearest)
})
