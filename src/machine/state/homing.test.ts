/*
 * Checks how homing machines are judged and how the stored list of homing commands changes. The
 * list is used through the app's storage functions, with fake timers and a fetch stub that answers
 * by device id after an adjustable delay. The helpers move the clock, which gives commands
 * different times and lets them pass the five seconds before which a standing machine doesn't make
 * checkHomings forget them.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import type { MachineStation } from '@/api/machineInfo'
import { setStorage } from '@/platform/storage'
import { checkHomings, homingOf, isBayEmpty, judgeHoming, knownHomings, noteRefusal, rememberHoming } from './homing'

/**
 * The neutral state; each case overrides only the points it is about.
 */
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
  // An unknown sensor is not 0, so the bay doesn't pass for empty.
  expect(isBayEmpty({ ...points, ...sensors, stopAData: undefined })).toBe(false)
})

describe('machines that were sent home', () => {
  const machine = (deviceNo: string) =>
    ({
      factoryDevice: { deviceNo, deviceId: deviceNo },
      deviceWithTypeVO: { machineType: { productKey: 'Rarevur' } },
    }) as MachineStation
  const [near, far] = [machine('3301'), machine('3302')]

  /** In milliseconds. */
  let slowness = 0
  // Keyed by device id; a numeric key such as 3301 becomes the same string as the id in the
  // address.
  let values: Record<string, object> = {}
  const moves = { '洗车进程-归位': 1 }
  const stands = { '洗车进程-停止中': 1 }
  const isOffline = { ONLINE: 0 }

  beforeEach(() => {
    slowness = 0
    vi.useFakeTimers()
    vi.stubGlobal('fetch', async (address: string) => {
      // Picked before the delay, so a slow answer carries the state from the time of the question.
      const data = values[new URL(address, 'http://service').searchParams.get('id') ?? '']
      await new Promise(resolve => setTimeout(resolve, slowness))
      return Response.json({ code: 200, data })
    })
  })
  afterEach(() => {
    vi.useRealTimers()
    vi.unstubAllGlobals()
    setStorage('Q_CWApp_Homing', undefined)
  })

  function send(station: MachineStation) {
    // Commands are told apart by their time alone, so each one needs its own.
    vi.advanceTimersByTime(1000)
    return rememberHoming(station)
  }
  async function check(seconds: number) {
    // Awaiting this at once would hang, because the answer sits behind a fake timer that only the
    // next line moves.
    const checked = checkHomings()
    await vi.advanceTimersByTimeAsync(seconds * 1000)
    await checked
  }

  it('stay known, whether they were sent before or after a command that is refused', () => {
    const before = send(near)
    const refused = send(near)
    noteRefusal(refused)
    // The refused command is the newest, but it never moved, so the one before it is returned.
    expect(homingOf('3301')).toEqual(before)
    const elsewhere = send(far)
    const after = send(near)
    noteRefusal(refused)
    expect([homingOf('3301'), homingOf('3302')]).toEqual([after, elsewhere])
  })

  it('count as moving in spite of a refusal once they say so, and are forgotten once they stand', async () => {
    noteRefusal(send(near))
    send(far)
    // An offline box changes nothing: the refused command stays uncounted before the machine
    // reports a move and counted after it, until the stop removes it.
    for (const [says, isMoving] of [
      [isOffline, false],
      [moves, true],
      [isOffline, true],
      [stands, false],
    ] as const) {
      values = { 3301: says, 3302: moves }
      await check(6)
      expect(!!homingOf('3301')).toBe(isMoving)
    }
    expect(knownHomings().map(({ station }) => station)).toEqual([far])
  })

  it('count as moving if they have said so before the refusal', async () => {
    const homing = send(near)
    values = { 3301: moves }
    await check(1)
    noteRefusal(homing)
    // A loose match, because the stored copy has gained hasMoved and isRefused.
    expect(homingOf('3301')).toMatchObject(homing)
  })

  it('stay known if they are sent home again before a slow service says that they stand', async () => {
    send(near)
    vi.advanceTimersByTime(6000)
    values = { 3301: stands }
    slowness = 14_000
    // The check notes at its start which commands are older than five seconds: just the first,
    // which is six seconds old. The second one is sent while the answer is under way, so it
    // survives although it is over five seconds old when the answer arrives.
    const checked = check(14)
    const again = rememberHoming(near)
    await checked
    expect(knownHomings()).toEqual([again])
  })
})
