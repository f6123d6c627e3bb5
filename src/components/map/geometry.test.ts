import { expect, test } from 'vitest'
import { lineOf, pinAt } from './geometry'

const pin = (id: number, x: number, y: number) => ({ id, longitude: x, latitude: y })
const pixelOf = ({ longitude, latitude }: { longitude: number; latitude: number }) => [longitude, latitude]

test.each([
  ['the head of a pin', [100, 72], 1],
  ['its tip', [100, 104], 1],
  ['between two, nearer to the other', [118, 80], 2],
  ['the ground below', [100, 120], undefined],
  ['the ground beside', [70, 80], undefined],
])('a tap on %s finds the right station', (_, tap, id) => {
  expect(pinAt([pin(1, 100, 100), pin(2, 125, 100)], tap, pixelOf)?.id).toBe(id)
})

test('a line is read from its steps, longitude first, whatever is missing', () => {
  expect(
    lineOf([{ polyline: '120.1,30.1;120.2,30.2' }, { polyline: '' }, {} as never, { polyline: '120.3,30.3' }]),
  ).toEqual([
    { lng: 120.1, lat: 30.1 },
    { lng: 120.2, lat: 30.2 },
    { lng: 120.3, lat: 30.3 },
  ])
  expect(lineOf(null)).toEqual([])
})
