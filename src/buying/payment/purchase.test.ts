/*
 * Checks the rules by which `judge` moves an order on, with no screen, wallet or service involved.
 * A case hands it an order, an answer and a time counted from `START`, and compares the order or
 * the end that comes back. Machine starts get several answers in a row, each judged with the order
 * that the one before returned, because `followStart` compares an answer with the last one. The
 * clock is faked, so the limits can be met to the second.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type Ended, judge, type MachineStart, type Purchase, restarted, type Said } from './purchase'

const START = 1_800_000_000_000
const MINUTE = 60_000

beforeEach(() => void vi.useFakeTimers({ now: START }))
afterEach(() => void vi.useRealTimers())

/**
 * `told` is spelled out because `toMatchObject` tells a missing key from an undefined one, and
 * rows below expect `told: undefined`.
 */
const open = {
  orderId: 7,
  kind: 'wash',
  facts: {},
  soldAt: '',
  money: 'sent',
  since: START,
  told: undefined,
} satisfies Purchase
const paid = { ...open, paidSince: START }

/** `times` are the seconds to the start that the service answers, one after the other. */
const startAfter = (times: (number | undefined)[], start?: MachineStart) =>
  times.reduce<Purchase>(
    (order, timeLeft) => judge(order, { timeLeft, restartsUntil: START + 8 * MINUTE }, Date.now()) as Purchase,
    { ...paid, start },
  ).start as MachineStart

// A new start begins with `timeLeft: 0`, so a first 0 repeats it and fails at once, while a first
// undefined differs and only the second one fails. The 40 isn't kept as `timeLeft`, so the 0 after
// it still meets the initial 0.
it.each([
  { times: [0], stage: 'failed' },
  { times: [undefined], stage: 'starting' },
  { times: [undefined, undefined], stage: 'failed' },
  { times: [40], stage: 'starting' },
  { times: [40, 0], stage: 'failed' },
])('a machine with $times seconds left is $stage', ({ times, stage }) => expect(startAfter(times).stage).toBe(stage))

it('believes a restart until two answers say that it failed, and sees a late start below the failure', () => {
  // `restarted` clears `timeLeft`, so the next 0 is merely noted, and the one after it fails.
  const again = restarted(startAfter([0]))
  expect(startAfter([0], again)).toMatchObject({ stage: 'starting', hasFailed: true })
  expect(startAfter([0, 0], again).stage).toBe('failed')
  expect(startAfter([20], startAfter([0])).stage).toBe('starting')
  // The 40 seconds set `startsBy`, and the failure has to clear it again.
  expect(startAfter([40, 0]).startsBy).toBeUndefined()
})

it('leaves nobody waiting for a start that can only be paid back', () => {
  // One minute past `restartsUntil`, which `followStart` checks before it looks at the 30 seconds
  // left.
  vi.setSystemTime(START + 9 * MINUTE)
  expect(startAfter([30]).stage).toBe('failed')
  // A recalled order is released before `followStart` runs, so it gets no `start`.
  const recalled = judge({ ...paid, recalled: true }, { restartsUntil: START + 8 * MINUTE }, Date.now())
  expect(recalled).toMatchObject({ released: true })
})

const behind = { ...open, released: true }
/**
 * Silence counts from the later of `silentSince` and `startsBy`. With a start due after 60
 * seconds, the driver is told at 60 + 45 = 105, so 100 is still too early.
 */
const waiting: MachineStart = {
  stage: 'starting',
  startsBy: START + MINUTE,
  restartsUntil: START + 8 * MINUTE,
  hasFailed: false,
}
const failed: MachineStart = { stage: 'failed', restartsUntil: START + 8 * MINUTE, hasFailed: true }

// Rows lie on both sides of the limits: 44 and 45 seconds to confirm, 899 and 900 to close, 86,399
// and 86,400 to stop following. Silence doesn't close an order at 900, because only 'unpaid' makes
// `judgeUnpaid` certain. Matching is partial, so `next: open` also fits an order that carries
// `released`.
it.each<{ what: string; order: Purchase; said?: Said; after: number; next: Partial<Purchase> | Ended }>([
  { what: 'sent money that nobody has seen yet', order: open, said: 'unpaid', after: 44, next: open },
  { what: 'sent money that takes longer', order: open, said: 'unpaid', after: 45, next: { told: true } },
  {
    what: 'money whose driver knows that',
    order: { ...open, told: true },
    said: 'unpaid',
    after: 899,
    next: { told: true },
  },
  {
    what: 'money that never comes',
    order: { ...open, told: true },
    said: 'unpaid',
    after: 900,
    next: { end: 'expired' },
  },
  {
    what: 'the same while the service is silent',
    order: { ...open, told: true },
    after: 86_399,
    next: { told: true },
  },
  { what: 'the same after a day', order: { ...open, told: true }, after: 86_400, next: { end: 'expired' } },
  { what: 'money that a phone has slept over', order: open, after: 1000, next: { told: true } },
  {
    what: 'the same when the service has closed the order',
    order: open,
    said: 'unpaid',
    after: 1000,
    next: { end: 'unpaid' },
  },
  {
    what: 'a wallet that reported an error',
    order: { ...open, money: 'doubtful' },
    said: 'unpaid',
    after: 45,
    next: { end: 'unpaid' },
  },
  {
    what: 'the same without an answer',
    order: { ...open, money: 'doubtful' },
    after: 45,
    next: { told: true },
  },
  {
    what: 'the same when the service answers again',
    order: { ...open, money: 'doubtful', told: true },
    said: 'unpaid',
    after: 60,
    next: { end: 'unpaid' },
  },
  {
    what: 'money that comes after all',
    order: { ...open, told: true },
    said: {},
    after: 60,
    next: { told: undefined, paidSince: START + 60_000 },
  },
  { what: 'money for an order behind the next one', order: behind, said: 'unpaid', after: 899, next: open },
  { what: 'the same when it never comes', order: behind, said: 'unpaid', after: 900, next: { end: 'expired' } },
  { what: 'a paid order after a lost answer', order: paid, after: 300, next: { told: undefined } },
  {
    what: 'the same when the service stays silent',
    order: { ...paid, silentSince: START },
    after: 45,
    next: { ...paid, told: true },
  },
  {
    what: 'the same for an order behind the next one',
    order: { ...paid, released: true, silentSince: START },
    after: 45,
    next: { told: undefined },
  },
  {
    what: 'a service that has answered again',
    order: { ...paid, silentSince: START },
    said: {},
    after: 40,
    next: { silentSince: undefined },
  },
  {
    what: 'a machine whose time to start isn’t over',
    order: { ...paid, silentSince: START, start: waiting },
    after: 100,
    next: { told: undefined },
  },
  {
    what: 'a machine that its driver can restart meanwhile',
    order: { ...paid, silentSince: START, start: failed },
    after: 45,
    next: { told: undefined },
  },
])('$what after $after seconds: $next', ({ order, said, after, next }) =>
  expect(judge(order, said, START + after * 1000)).toMatchObject(next),
)
