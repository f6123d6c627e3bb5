/*
 * Checks which closure and which parking follow from a lane's fields, including which field wins
 * when several apply.
 */
import { expect, it } from 'vitest'
import type { IRefuelStation } from '@/api/refuelling'
import { laneClosure, parkingOf } from './laneView'

/**
 * The defaults describe an open lane. distanceEnable has to be among them, because a lane without
 * it is reported as too far away.
 */
const lane = (parts: Partial<IRefuelStation> = {}) =>
  ({ stationOperationStatus: '2', deviceStatus: '1', distanceEnable: true, ...parts }) as IRefuelStation

// A case without detail expects no closure at all. The car that doesn't fit is also too far away,
// which proves that the check of the car comes first.
it.each<{ of: string; parts: Partial<IRefuelStation>; detail?: string | RegExp }>([
  { of: 'an open lane', parts: {}, detail: undefined },
  {
    of: 'a lane that rests, in the operator’s words',
    parts: { stationOperationStatus: '5', scanTip: '明早见' },
    detail: '明早见',
  },
  {
    of: 'a pause, whose words aren’t for drivers',
    parts: { stationOperationStatus: '4', scanTip: 'x' },
    detail: /^服务暂停/,
  },
  { of: 'a paused device', parts: { deviceStatus: '3' }, detail: /^服务暂停/ },
  { of: 'a car that doesn’t fit', parts: { validStatus: '2', distanceEnable: false }, detail: /^特殊车辆/ },
  { of: 'a driver who is somewhere else', parts: { distanceEnable: undefined }, detail: /距离过远/ },
])('tells $of', ({ parts, detail }) => {
  const closure = laneClosure(lane(parts))
  if (detail) expect(closure?.detail).toMatch(detail)
  else expect(closure).toBeUndefined()
})

// Site 1 alone means parked, so the cases that add another status show that it outranks the
// sensors.
it.each<{ parts: Partial<IRefuelStation>; parking?: string }>([
  { parts: { carSite: 1 }, parking: 'parked' },
  { parts: { carSite: 4 }, parking: 'backward' },
  { parts: { carSite: 1, reverseStatus: '2' }, parking: 'carReverse' },
  { parts: { carSite: 1, deviceStatus: '2' }, parking: 'inService' },
  { parts: { carSite: 9 }, parking: undefined },
])('sees $parts as $parking', ({ parts, parking }) => expect(parkingOf(lane(parts), false)).toBe(parking))
