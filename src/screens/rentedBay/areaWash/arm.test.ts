/*
 * Checks how a reported position becomes the drawn arm: the cap on the angle, the time for the
 * turn and the direction it points in.
 */
import { expect, it } from 'vitest'
import { directionOf, moveArm } from './arm'

const last = { travel: 100, angle: 500, glide: 0 }

// In the second row the cap at travel 100 is 540, so the turn is 40 degrees and takes 40 * 85 =
// 3400 ms. The third turns only 5 degrees, too few to glide.
it.each([
  { report: { travel: 100, angle: 600 }, before: undefined, angle: 600, glide: 0 },
  { report: { travel: 100, angle: 600 }, before: last, angle: 540, glide: 3400 },
  { report: { travel: 0, angle: 400 }, before: { ...last, angle: 355 }, angle: 360, glide: 0 },
  { report: { travel: 50, angle: 180 }, before: last, angle: 180, glide: 0 },
])('a report of $report turns the arm to $angle', ({ report, before, angle, glide }) =>
  expect(moveArm(before, report)).toEqual({ travel: report.travel, angle, glide }),
)

it.each([
  { travel: 100, angle: 90, points: 270 },
  { travel: 50, angle: 360, points: 180 },
  { travel: 50, angle: 540, points: 0 },
])('at $travel and $angle degrees it points $points degrees from the right', ({ points, ...arm }) =>
  expect(directionOf({ ...arm, glide: 0 }) % 360).toBe(points),
)
