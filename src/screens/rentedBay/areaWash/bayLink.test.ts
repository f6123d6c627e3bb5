/*
 * Runs the bay link against a fake Bluetooth central that keeps what is written as text. Most of
 * the tests begin with connected(), which brings the link up and then empties that record, so that
 * they see only what follows. Events are fed in through tell(), and fake timers carry the tests
 * over the heartbeat, the return after a loss and the delay before disconnecting.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { BluetoothCentral } from '@/platform/bluetooth'
import { createBluetoothListeners } from '@/platform/bluetoothListeners'
import { byteToString, stringToByte } from '@/utils/bytes'
import type { AreaFrame } from './areaFrames'
import { type BayLink, createBayLink } from './bayLink'

function radio() {
  const { listen, tell } = createBluetoothListeners()
  const properties = { notify: true, write: true, writeWithoutResponse: true }
  const written: string[] = []
  // How many of the next writes fail.
  const broken = { writes: 0 }
  const central: BluetoothCentral = {
    listen,
    // The connection scans only when it hears this state, so search() leads nowhere without it.
    start: async () => tell('stateChanged', 'on'),
    // The wrong name comes first, so a link that took whatever it found would connect to 'b'.
    async scan() {
      tell('discovered', { id: 'b', name: 'KS2' })
      tell('discovered', { id: 'a', name: 'KS1' })
    },
    isConnected: async () => false,
    connect: vi.fn(async () => {}),
    // All three properties must be true, or openController finds nothing to write to and throws.
    retrieveServices: async () => [{ service: 'ffe0', characteristic: 'ffe1', properties }],
    startNotification: async () => {},
    async write(_id, _service, _characteristic, value) {
      // The count also falls below zero, which does no harm, because only a positive one fails. A
      // failed write isn't recorded.
      if (broken.writes-- > 0) throw new Error('lost')
      written.push(byteToString(value))
    },
    disconnect: vi.fn(async () => {}),
  }
  return { central, tell, written, broken }
}

const enable = 'kestro keyarea enable\r\n'
let link: BayLink | undefined

async function connected() {
  const phone = radio()
  const isStillOurs = vi.fn(async () => true)
  const stages: string[] = []
  const frames: AreaFrame[] = []
  link = createBayLink({
    central: phone.central,
    onStage: stage => stages.push(stage),
    onFrame: frame => frames.push(frame),
    isStillOurs,
  })
  await link.search('KS1')
  // search() resolves before the connection is up, because the 'discovered' listener doesn't wait
  // for connect(). The three enable lines show that it is.
  await vi.waitFor(() => expect(phone.written).toEqual([enable, enable, enable]))
  // Emptied in place, because the fake central goes on pushing to this same array.
  phone.written.length = 0
  return { ...phone, stages, frames, link, isStillOurs }
}

beforeEach(() => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
})
afterEach(() => {
  // Has to come before the real timers return, because the heartbeat is an interval of the fake
  // clock.
  link?.end()
  vi.useRealTimers()
})

it('finds the controller by its name and no other', async () => {
  const { central, stages } = await connected()
  expect(central.connect).toHaveBeenCalledExactlyOnceWith('a')
  expect(stages.at(-1)).toBe('connected')
})

it('tells of a command that was lost, and sends the waiting ones in their order', async () => {
  const { link, written, broken } = await connected()
  broken.writes = 1
  // Neither call waits for the other. The halt is counted before start() notes the count, so this
  // start isn't taken for a halted one.
  const [lost, wash] = [link.halt('pause'), link.start('startWater', [2, 7])]
  await expect(lost).rejects.toThrow('lost')
  await wash
  expect(written).toEqual(['kestro keyarea update 27\r\n', 'kestro keyarea water start\r\n'])
})

it('on a weak link a halt waits for one command at most, and what would start the arm again is gone', async () => {
  const { central, link, written } = await connected()
  const { write } = central
  // Each write now takes 2 s, which is still within the 5 s that the queue allows.
  central.write = async (...values) => {
    await new Promise(resolve => setTimeout(resolve, 2000))
    await write(...values)
  }
  const washes = Promise.allSettled([
    link.send('update 3'),
    link.start('startWater', [2]),
    link.start('startBubble', []),
  ])
  // After 100 ms 'update 3' is still being written, while the updates of both starts wait in the
  // queue. The halt drops those two, so neither start gets as far as its own command.
  await vi.advanceTimersByTimeAsync(100)
  link.halt('pause')
  await vi.advanceTimersByTimeAsync(20_000)
  expect((await washes).map(({ status }) => status)).toEqual(['fulfilled', 'rejected', 'rejected'])
  expect(written.slice(0, 2)).toEqual(['kestro keyarea update 3\r\n', 'kestro keyarea pause\r\n'])
  // A set, because only the kind of command matters here, not how many heartbeats fit into the
  // time.
  expect(new Set(written.slice(2))).toEqual(new Set(['kestro keyarea heartbeat\r\n']))
})

it('keeps the link alive, and comes back after a loss', async () => {
  const { central, tell, written, stages } = await connected()
  await vi.advanceTimersByTimeAsync(3000)
  expect(written).toEqual(['kestro keyarea heartbeat\r\n'])
  tell('disconnected', { id: 'a' })
  expect(stages.at(-1)).toBe('idle')
  // The link returns 3000 ms after the loss, and the other 100 ms let the connection come up.
  await vi.advanceTimersByTimeAsync(3100)
  expect(central.connect).toHaveBeenCalledTimes(2)
  expect(stages.at(-1)).toBe('connected')
})

it('wakes the arm no more once another driver has begun', async () => {
  const { tell, written, link, isStillOurs } = await connected()
  // Holds for every later question, so both the enable on reconnecting and the explicit one below
  // are refused. No heartbeat shows up either: it falls due while the link is down.
  isStillOurs.mockResolvedValue(false)
  tell('disconnected', { id: 'a' })
  await vi.advanceTimersByTimeAsync(3100)
  await link.enable()
  expect(written).toEqual([])
})

it('wakes the arm for a wash when nobody could say whose it was as the link came up', async () => {
  const { tell, written, link, isStillOurs } = await connected()
  // Only the question asked on reconnecting fails, and that counts as a no. start() finds the arm
  // not awake, asks again and gets a yes, so three enable lines come before the wash.
  isStillOurs.mockRejectedValueOnce(new Error('no network'))
  tell('disconnected', { id: 'a' })
  await vi.advanceTimersByTimeAsync(3100)
  await link.start('startWater', [2])
  const wash = ['kestro keyarea update 2\r\n', 'kestro keyarea water start\r\n']
  expect(written).toEqual([enable, enable, enable, ...wash])
})

it.each([
  [
    'goes home before the controller is let go',
    async () => true,
    ['kestro keyarea reset\r\n', 'kestro keyarea disable\r\n'],
  ],
  ['stays where it is over another driver', async () => false, []],
  ['stays where it is when nobody knows who is there', () => Promise.reject(new Error('no network')), []],
])('at the end the arm %s', async (_, isStillOurs, commands) => {
  const { central, link, written, ...phone } = await connected()
  // Replaced only after the arm was enabled, so the rows differ in nothing but the answer at the
  // end.
  phone.isStillOurs.mockImplementation(isStillOurs)
  link.end()
  // The disconnect is due after 1000 ms: at 500 the commands are out and the link is still up, at
  // 1100 it has been closed.
  await vi.advanceTimersByTimeAsync(500)
  expect(written).toEqual(commands)
  expect(central.disconnect).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(600)
  expect(central.disconnect).toHaveBeenCalledExactlyOnceWith('a')
})

it('closes a connection that comes up after the driver has left, and sends nothing over it', async () => {
  const { central, written } = radio()
  // Ends the link in the middle of connecting. end() finds no connected peripheral then, so the
  // disconnect has to come from connect() once the opening is done.
  central.connect = async () => void link?.end()
  link = createBayLink({ central, onStage: () => {}, onFrame: () => {}, isStillOurs: async () => true })
  await link.search('KS1')
  await vi.waitFor(() => expect(central.disconnect).toHaveBeenCalledExactlyOnceWith('a'))
  expect(written).toEqual([])
})

// The digits of "27" are read as areas 2 and 7. An empty list still makes a frame, and text around
// the markers is ignored; a missing 'application:' or broken JSON gives no frame.
it.each([
  ['###application:{"position":[100,420],"arealist":"27"}###', { position: [100, 420], areas: [2, 7] }],
  ['x###application:{"arealist":""}###\r\n', { areas: [] }],
  ['###{"arealist":"2"}###', undefined],
  ['###application:{"arealist":###', undefined],
])('reads %s', async (text, frame) => {
  const { tell, frames } = await connected()
  tell('valueChanged', stringToByte(text))
  expect(frames).toEqual(frame ? [frame] : [])
})
