/*
 * Tests how station records become map markers: which picture each gets, how they are layered, and
 * how coupon and activity filters mark or hide them. Every case builds its stations from one open
 * record and overrides only what it is about.
 */
import { expect, it } from 'vitest'
import type { MapStation } from '@/api/stationRecords'
import { markersOf, markStations } from './stationMarkers'

const open = {
  name: '',
  lng: 120.2,
  lat: 30.2,
  distance: 900,
  status: 2000,
  workStatus: 0,
  factoryType: 1,
} as const
const soon = { ...open, status: 1000, workStatus: 20 } as const
/**
 * Ids follow the position and start at 1, so the filters below can name them.
 */
const stations = (...records: Partial<MapStation>[]) =>
  records.map((record, index): MapStation => ({ ...open, id: index + 1, ...record }))

it.each<[string, Partial<MapStation>]>([
  ['m1', {}],
  ['m2', { factoryType: 0 }],
  ['m3_tmaill', { factoryType: 0, dayNightMode: true, dayNightModeValue: true }],
  ['m5', soon],
  ['m1_epidemic', { ...soon, cameraSerial: true }],
  ['no_coupon', { cameraSerial: true, coupon: 2 }],
  ['yes_equity', { coupon: 2, activity: 1 }],
])('draws %s', (appIcon, record) => {
  expect(markersOf(stations(record))).toMatchObject([{ appIcon, longitude: 120.2, latitude: 30.2 }])
})

it('puts the first station that can wash under the other open ones', () => {
  // Index 3 is the first that can wash, because 1 is idle and 2 has no distance; it keeps layer 3
  // while the other open ones get 500 plus their index.
  const list = stations(soon, { workStatus: 3 }, { distance: undefined }, {}, {}, { status: 3000 })
  expect(markersOf(list).map(({ zIndex }) => zIndex)).toEqual([-1, 501, 502, 3, 504, 0])
})

// In marks, 1 means that the station takes the coupon and 2 that it doesn't.
it.each([
  { ids: [1], type: '1', marks: [1, 2] },
  { ids: [1], type: 0, marks: [2, 1] },
  { ids: ['2'], type: 2, marks: [1, 2] },
  { ids: [], type: 2, marks: [2, 2] },
])('marks the stations for a coupon that names $ids with type $type', ({ ids, type, marks }) => {
  const marked = markStations(stations({}, {}), { factoryScreenData: ids, type })
  expect(marked.map(({ coupon }) => coupon)).toEqual(marks)
})

it('shows only the stations of an activity', () => {
  const marked = markStations(stations({}, {}, {}), undefined, { factoryScreenData: [2] })
  expect(markersOf(marked).map(({ id }) => id)).toEqual([2])
})
