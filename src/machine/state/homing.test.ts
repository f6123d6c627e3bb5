import { expect, it } from 'vitest'
import { isBayEmpty, judgeHoming } from './homing'

const points = { homingData: 0, waitData: 0, warningData: 0, stopData: 0 }

it.each([
  { says: 'homing with an alarm', now: { homingData: 1, warningData: 1 }, means: 'moving' },
  { says: 'standby with an alarm', now: { waitData: 1, warningData: 1 }, means: 'home' },
  { says: 'nothing at all', now: {}, means: 'home' },
  { says: 'an alarm', now: { warningData: 1 }, means: 'stuck' },
  { says: 'a stop', now: { stopData: 1 }, means: 'stuck' },
])('a machine that reports $says is $means', ({ now, means }) => {
  expect(judgeHoming({ ...points, ...now })).toBe(means)
})

it('counts a bay as empty only when its sensors say so', () => {
  const sensors = { stopAData: 0, stopBData: 0, carBodyData: 0, carWheelData: 0 }
  expect(isBayEmpty({ ...points, ...sensors })).toBe(true)
  expect(isBayEmpty({ ...points, ...sensors, carWheelData: 1 })).toBe(false)
  expect(isBayEmpty({ ...points, ...sensors, stopAData: undefined })).toBe(false)
})
