/*
 * Plays the controller that washes single areas of a car, driven by text lines. A line changes the
 * shared task or starts, pauses or resets the bay's machine; the clock then works through the
 * areas in order and sends a frame to the listeners at each step. The machine runs without a mode
 * meanwhile, which is how this wash and a wash by mode are told apart.
 */
import { ArmWork } from '../../src/constants/machine'
import type { Clock } from '../service/clock'
import type { BayOrders } from './bayOrders'
import type { Bay } from './bays'

const AREA_SECONDS = 8

/** By area: the arm's travel in percent and its angle in degrees, at the start and at the end. */
const ways: [from: [number, number], to: [number, number]][] = [
  [
    [100, 420],
    [100, 480],
  ],
  [
    [100, 480],
    [100, 540],
  ],
  [
    [100, 180],
    [50, 180],
  ],
  [
    [50, 180],
    [0, 180],
  ],
  [
    [0, 180],
    [0, 240],
  ],
  [
    [0, 240],
    [0, 300],
  ],
  [
    [0, 300],
    [0, 360],
  ],
  [
    [0, 360],
    [50, 360],
  ],
  [
    [50, 360],
    [100, 360],
  ],
  [
    [100, 360],
    [100, 420],
  ],
]

/**
 * The task outlives a pause: the seconds already spent on the first area stay, so a new start
 * continues there.
 */
export function createAreaWash(bay: Bay, clock: Clock, orders: BayOrders) {
  const { machine } = bay
  const task = { isEnabled: false, areas: [] as number[], kind: '', passed: 0 }
  const listeners = new Set<(frame: string) => void>()

  // The position lies between the two ends of the first area's way. For area 2 after 4 of 8
  // seconds the share is 0.5, so travel goes from 100 to 75 while the angle stays 180. Without an
  // area the position is left out and the list is empty text.
  function report() {
    const [area] = task.areas
    const way = area === undefined ? undefined : ways[area]
    const share = Math.min(1, task.passed / AREA_SECONDS)
    const position = way?.[0].map((from, axis) => Math.round(from + (way[1][axis] - from) * share))
    const content = { ...(position && { position }), arealist: task.areas.join('') }
    for (const listener of listeners) listener(`###application:${JSON.stringify(content)}###`)
  }

  clock.washing.each(seconds => {
    if (!task.kind || machine.state.work !== ArmWork.washing) return
    task.passed += seconds
    // At most one area ends per step, and seconds beyond its 8 are dropped.
    if (task.passed >= AREA_SECONDS) Object.assign(task, { areas: task.areas.slice(1), passed: 0 })
    report()
    // The report above has to come first, so that listeners also hear of the empty list.
    if (task.areas.length > 0) return
    task.kind = ''
    machine.rest()
  })

  function start(kind: string) {
    const order = orders.serving(bay)
    // A paused machine that still has a mode belongs to that mode, so it does not count as free.
    const isFree =
      machine.state.work === ArmWork.ready || (machine.state.work === ArmWork.paused && !machine.state.mode)
    if (!task.isEnabled || task.areas.length === 0 || !order || Date.now() > order.endsAt || !isFree) return
    task.kind = kind
    // Without a mode the machine's own clock handler leaves this wash alone.
    machine.change({ work: ArmWork.washing, mode: undefined })
  }

  const commands: Record<string, () => void> = {
    enable: () => Object.assign(task, { isEnabled: true }),
    disable: () => Object.assign(task, { isEnabled: false, areas: [], kind: '' }),
    'water start': () => start('water'),
    'bubble start': () => start('bubble'),
    pause: () => task.kind && machine.state.work === ArmWork.washing && machine.change({ work: ArmWork.paused }),
    reset() {
      Object.assign(task, { areas: [], kind: '', passed: 0 })
      // The machine refuses a reset while washing, so an area wash is paused first. A wash by mode
      // is left running.
      if (machine.state.work === ArmWork.washing && !machine.state.mode) machine.change({ work: ArmWork.paused })
      if (machine.state.work !== ArmWork.ready && machine.state.work !== ArmWork.washing && !machine.state.isResetting)
        machine.reset()
    },
    heartbeat: report,
  }

  return {
    task,
    // Each digit is one area: "update 23" gives areas 2 and 3 and replaces the old list. An update
    // without digits empties it, hence the check for undefined. A line that does not end in a
    // carriage return and newline is ignored.
    receive(line: string) {
      const [, text] = line.match(/^kestro keyarea (.+)\r\n$/) ?? []
      const [, digits] = text?.match(/^update (\d*)$/) ?? []
      if (digits !== undefined) Object.assign(task, { areas: [...digits].map(Number), passed: 0 })
      else commands[text]?.()
    },
    listen(listener: (frame: string) => void) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
  }
}

export type AreaWash = ReturnType<typeof createAreaWash>
