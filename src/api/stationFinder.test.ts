/*
 * Checks that `lineOf` joins the points of all steps in order and that empty or missing polylines
 * add none.
 */
import { expect, test } from 'vitest'
import { lineOf } from './stationFinder'

test('a line is read from its steps, longitude first, whatever is missing', () => {
  expect(lineOf([{ polyline: '120.1,30.1;120.2,30.2' }, { polyline: '' }, {}, { polyline: '120.3,30.3' }])).toEqual([
    { lng: 120.1, lat: 30.1 },
    { lng: 120.2, lat: 30.2 },
    { lng: 120.3, lat: 30.3 },
  ])
  expect(lineOf(null)).toEqual([])
})
