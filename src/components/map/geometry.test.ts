/*
 * Checks which pin a tap hits, with coordinates that serve directly as pixels.
 */
import { expect, test } from 'vitest'
import { pinAt } from './geometry'

const pin = (id: number, x: number, y: number) => ({ id, longitude: x, latitude: y })
const pixelOf = ({ longitude, latitude }: { longitude: number; latitude: number }) => [longitude, latitude]

// In the third case pin 1 is 18 px away sideways and pin 2 only 7 px, although the tap lies within
// reach of both.
test.each([
  ['the head of a pin', [100, 72], 1],
  ['its tip', [100, 104], 1],
  ['between two, nearer to the other', [118, 80], 2],
  ['the ground below', [100, 120], undefined],
  ['the ground beside', [70, 80], undefined],
])('a tap on %s finds the right station', (_, tap, id) => {
  expect(pinAt([pin(1, 100, 100), pin(2, 125, 100)], tap, pixelOf)?.id).toBe(id)
})
