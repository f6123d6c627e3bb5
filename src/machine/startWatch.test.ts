/*
 * Plays answers of the service against a faked clock and checks the stage that the watch reaches,
 * for two sets of rules. Because time stands still, the ends of the countdown and of the restart
 * window can be compared exactly.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { WashOrderDetail } from '@/api/washOrders'
import { endStart, followStart, restarted, type StartRules, type StartWatch } from './startWatch'

const START = 1_800_000_000_000
const MINUTE = 60_000

beforeEach(() => void vi.useFakeTimers({ now: START }))
afterEach(() => void vi.useRealTimers())

const tunnel: StartRules = { failsByClock: true, keepsTimeLeft: true }
const gantry: StartRules = { failsByClock: false, keepsTimeLeft: false }

const paid = (timeLeft: unknown) => ({ orderId: 7, orderStatus: 2000, createDate: START, timeLeft })

/**
 * Each answer gets the watch that the one before it left; `before` continues an earlier watch.
 */
const follow = (times: unknown[], rules = tunnel, before?: StartWatch) =>
  times.reduce<StartWatch | undefined>(
    (watch, time) => followStart(watch, paid(time) as unknown as WashOrderDetail, rules),
    before,
  ) as StartWatch

// A new watch remembers 0, so a first 0 fails at once, while undefined has to come twice. After
// 40, the tunnel remembers 40 and needs two zeros; the gantry still remembers 0 and fails at the
// first.
it.each([
  { times: [0], stage: 'failed' },
  { times: [undefined], stage: 'starting' },
  { times: [undefined, undefined], stage: 'failed' },
  { times: [40], stage: 'starting' },
  { times: [40, 0], stage: 'starting', gantryStage: 'failed' },
  { times: [40, 0, 0], stage: 'failed' },
])('answers with $times seconds left: $stage', ({ times, stage, gantryStage = stage }) => {
  expect(follow(times).stage).toBe(stage)
  expect(follow(times, gantry).stage).toBe(gantryStage)
})

it('counts the latest time on the clock, and fails in a tunnel when it is over', () => {
  const watch = follow([40, 37])
  expect(watch.startsBy).toBe(START + 37_000)
  expect(endStart(watch, tunnel)).toMatchObject({ stage: 'failed', restartsUntil: START + 8 * MINUTE })
  expect(endStart(watch, gantry).stage).toBe('starting')
})

it('believes a restart until two answers say that it failed, and sees a late start below the failure', () => {
  // `restarted` forgets the remembered 0, so the next 0 is news and only the one after it confirms
  // the failure.
  const again = restarted(follow([0]))
  expect(follow([0], tunnel, again)).toMatchObject({ stage: 'starting', hasFailed: true })
  expect(follow([0, 0], tunnel, again).stage).toBe('failed')
  expect(follow([20], tunnel, follow([0])).stage).toBe('starting')
})

it('leaves nobody waiting for a start that can only be paid back', () => {
  // One minute past the window of eight, so even 30 seconds left don't count.
  vi.setSystemTime(START + 9 * MINUTE)
  expect(follow([30]).stage).toBe('failed')
})
