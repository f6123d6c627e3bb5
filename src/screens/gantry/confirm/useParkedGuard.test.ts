/*
 * Plays answers of the box through the connection and checks that neither a missing nor an offline
 * answer after parking counts as a move.
 */
import { expect, it } from 'vitest'
import { CONNECTING, hear, tell } from '@/machine/state/boxConnection'
import { hasMoved } from './useParkedGuard'

const parked = { ONLINE: 1, '洗车判断-停好车': 1 }
const ahead = { ONLINE: 1, '洗车判断-停车提示': 2 }

it.each([
  { answers: [], moved: false },
  { answers: [parked], moved: false },
  { answers: [parked, null], moved: false },
  { answers: [parked, ahead], moved: true },
  { answers: [parked, { ONLINE: 0 }], moved: false },
])('after $answers the car has moved: $moved', ({ answers, moved }) => {
  // Each answer builds on the connection left by the one before; without answers, CONNECTING
  // itself is judged.
  const connection = answers.reduce((known, points) => hear(known, points, 'tunnel'), CONNECTING)
  expect(hasMoved(tell(connection, 60))).toBe(moved)
})
