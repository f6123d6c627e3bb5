/*
 * Simulates the washing robots: a timer moves each one through its steps, while orders, the driver
 * and the desk can start, pause, stop or reset it. The robots' state lives in one map keyed by
 * Machine. Changes through the change function are written first and then announced, so a listener
 * that asks again sees the new state. Tool switches follow their own path and announce the key
 * with its value after a delay.
 */
import type { SentInBayState } from '../../src/api/inBayMachines'
import { ArmWork } from '../../src/constants/machine'
import { enum_micro_order_status as Status } from '../../src/constants/orders'
import type { WashOrders } from '../orders/washOrders'
import type { Clock } from '../service/clock'
import { Refusal } from '../service/envelope'
import type { Machine, Machines } from './machines'

interface Parts {
  machines: Machines
  clock: Clock
  orders: WashOrders
  steps: string[]
  publish: (topic: string, message: string | object) => void
}

export const TOOLS = {
  vacuum: 'rx_dedusting_start',
  foam: 'rx_single_step_bubble',
  water: 'rx_single_step_pre',
} as const

/**
 * step is an index into the list of steps, and left is the seconds remaining in that step. points
 * holds '0' or '1' for each tool. resuming is true while a reset is pending, and lostMessages
 * counts the tool messages still to be swallowed.
 */
interface Robot {
  work: string
  step: number
  left: number
  points: Record<string, string>
  resuming: boolean
  lostMessages: number
}

const STEP_SECONDS = 70
const RESET_SECONDS = 6
const SWITCH_SECONDS = 1

export function runRobots({ machines, clock, orders, steps, publish }: Parts) {
  const done = steps.length - 1
  // The last entry of steps stands for being at rest, so a wash runs from 0 to done - 1. points is
  // left out on purpose of sharing: each robot must get its own object from toolsOff, or a switch
  // on one would show on all.
  const rest = { work: ArmWork.ready, step: done, left: 0, resuming: false }
  const toolsOff = () => Object.fromEntries(Object.values(TOOLS).map(key => [key, '0']))
  const robots = new Map(
    machines.machines
      .filter(({ kind }) => kind === 'robot')
      .map((machine): [Machine, Robot] => [machine, { ...rest, points: toolsOff(), lostMessages: 0 }]),
  )

  // An offline machine still changes its state but announces nothing.
  const tell = (machine: Machine, message: string | object) => {
    if (machine.online) publish(`RX_POINT_CHANGE/${machine.thirdDeviceId}`, message)
  }
  function change(machine: Machine, robot: Robot, news: Partial<Robot>) {
    Object.assign(robot, news)
    tell(machine, '1')
  }

  function of(machine: Machine) {
    const robot = robots.get(machine)
    if (!robot) throw new Refusal('该设备不支持此操作')
    return robot
  }

  clock.washing.each(seconds => {
    for (const [machine, robot] of robots) {
      // A paused or stopped robot keeps its step and remaining seconds, so it can go on from
      // there.
      if (robot.work !== ArmWork.washing) continue
      robot.left -= seconds
      if (robot.left > 0) continue
      const next = robot.step + 1
      // A tick moves a robot by one step at most, and the surplus isn't carried over: with 10
      // seconds left, a tick of 30 starts the next step at the full 70. After the last washing
      // step the robot goes to rest, with its tools as they were.
      change(machine, robot, next === done ? rest : { step: next, left: STEP_SECONDS })
    }
  })

  // Running out of time stops a robot that is washing and leaves other states alone. An order in
  // service with time left, or a completed one, puts the robot to rest with its tools off. Other
  // order statuses change nothing. stop is a const declared further down, so this callback must
  // not reach it before setup gets there.
  orders.watch(({ machine, status, secondsLeft }) => {
    const robot = robots.get(machine)
    if (!robot) return
    const isServing = status === Status.ORDER_SERVING
    if (isServing && secondsLeft === 0) {
      if (robot.work === ArmWork.washing) stop(machine)
    } else if (isServing || status === Status.ORDER_COMPLETE) {
      change(machine, robot, { ...rest, points: toolsOff() })
    }
  })

  clock.onJump(() => {
    for (const machine of robots.keys()) tell(machine, '1')
  })

  // Clearing resuming makes a reset that is already waiting do nothing when its timer ends.
  const stop = (machine: Machine) => change(machine, of(machine), { work: ArmWork.stopped, resuming: false })

  /** After a stop, the wash goes on only when the driver says so. */
  function repair(machine: Machine) {
    const robot = of(machine)
    if (robot.work !== ArmWork.stopped) return
    // At the resting step there is no wash to continue, so the robot becomes ready. Otherwise it
    // is paused and keeps its step and seconds.
    change(machine, robot, { work: robot.step === done ? ArmWork.ready : ArmWork.paused, resuming: false })
  }

  const start = (machine: Machine) =>
    change(machine, of(machine), { work: ArmWork.washing, step: 0, left: STEP_SECONDS })

  // The timer can't be cancelled, so it checks the flag when it ends. A stop, a repair or a return
  // to rest in the meantime clears the flag.
  function resume(machine: Machine, robot: Robot) {
    robot.resuming = true
    clock.washing.after(RESET_SECONDS, () => {
      if (robot.resuming) repair(machine)
    })
  }

  // Each operation is allowed from one state, named by "from", and operate checks that before it
  // calls run.
  const operations: Record<string, { from: string; run: (machine: Machine, robot: Robot) => void }> = {
    1: { from: ArmWork.ready, run: start },
    2: { from: ArmWork.washing, run: (machine, robot) => change(machine, robot, { work: ArmWork.paused }) },
    3: { from: ArmWork.paused, run: (machine, robot) => change(machine, robot, { work: ArmWork.washing }) },
    4: { from: ArmWork.stopped, run: resume },
  }

  return {
    of,
    start,
    stop,
    repair,
    stateOf(machine: Machine) {
      // A machine that isn't a robot reads as ready at the last step, whereas "of" refuses it.
      // Being offline hides the robot's work but doesn't change it, so it shows again once the
      // machine is online.
      const robot = robots.get(machine) ?? rest
      return {
        workStatus: machine.online ? robot.work : ArmWork.unusable,
        stepStatus: steps[robot.step],
        customStep: '',
        manualControl: '0',
      } satisfies SentInBayState
    },
    operate(machine: Machine, operation: string) {
      const robot = of(machine)
      const known = operations[operation]
      if (!known) throw new Refusal('不支持的操作')
      if (!machine.online) throw new Refusal('设备离线，请稍后再试')
      // While a reset is pending the work is still "stopped", so without the second test a
      // repeated resume would start another timer.
      if (robot.work !== known.from || robot.resuming) throw new Refusal('设备状态已变化，请稍后再试')
      known.run(machine, robot)
    },
    /** A message with the tool's new state follows a moment later. */
    switchTool(machine: Machine, key: string, value: string) {
      const robot = of(machine)
      if (!(key in robot.points) || !['0', '1'].includes(value)) throw new Refusal('不支持的操作')
      if (!machine.online) throw new Refusal('设备离线，请稍后再试')
      // The checks above refuse at once, but the tool's value changes after the delay. Until then
      // a reader still gets the old value.
      clock.waiting.after(SWITCH_SECONDS, () => {
        robot.points[key] = value
        // The tool switches either way; just the message is dropped. With lostMessages at 1, the
        // first switch is silent and the second is announced.
        if (robot.lostMessages > 0) robot.lostMessages--
        else tell(machine, { key, val: value })
      })
    },
  }
}

export type Robots = ReturnType<typeof runRobots>
