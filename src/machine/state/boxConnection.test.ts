/*
 * Checks how a connection develops from one answer of the box to the next, and what the driver is
 * told about it. A list of answers is folded through hear, starting from CONNECTING, and tell
 * turns the result into a status. The faked clock makes the deadlines exact.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { MachinePoints } from '@/api/machines'
import { MACHINE_CODE as Code } from '@/constants/machine'
import { CONNECTING, type Connection, hear, tell } from './boxConnection'

const START = 1_800_000_000_000

beforeEach(() => void vi.useFakeTimers({ now: START }))
afterEach(() => void vi.useRealTimers())

const follow = (answers: (MachinePoints | null)[], patience?: number) =>
  answers.reduce<Connection>((known, points) => hear(known, points, 'tunnel', patience), CONNECTING)

const parked = { ONLINE: 1, '洗车判断-停好车': 1 }
const offline = { ONLINE: 0 }

it('waits a minute for a box that is silent, and forgets that when the box is back', () => {
  const silent = follow([offline])
  expect(silent.waitsUntil).toBe(START + 60_000)
  expect(tell(silent, 41)).toEqual({ statusCode: Code.CODE_OFFLINE, statusTitle: '洗车机正在连接中，请等待41s' })
  expect(tell(silent, 0)).toMatchObject({ statusCode: Code.CODE_ERROR })
  const back = follow([offline, parked])
  expect(tell(back, 0).statusCode).toBe(Code.CODE_STOP)
  vi.advanceTimersByTime(30_000)
  // The answer in between has cleared the first deadline, so a new silence 30 seconds later gets a
  // full minute of its own: 30,000 + 60,000.
  expect(hear(back, offline, 'tunnel').waitsUntil).toBe(START + 90_000)
})

it('waits for a dropped box even where a box that was never online is given up at once', () => {
  expect(follow([offline], 0).waitsUntil).toBe(START)
  // The parked answer has left a step in the status, which marks the box as once online, so the
  // default minute replaces the patience of 0.
  expect(follow([parked, offline], 0).waitsUntil).toBe(START + 60_000)
})

it('never calls a machine ready whose points are missing or unknown', () => {
  expect(tell(follow([parked, null]), 0).statusCode).toBe(Code.CODE_ERROR)
  // No decoder exists for this key; hear catches the error and treats the points as missing.
  expect(tell(hear(follow([parked]), parked, 'other'), 0).statusCode).toBe(Code.CODE_ERROR)
})
