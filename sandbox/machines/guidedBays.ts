/*
 * Simulates the guided wash bays, whose arm goes through the steps of a mode while the driver
 * follows on the phone. Operations from the phone, faults and queued steps from the desk, order
 * news and the clock all move one Bay record per machine. Nearly every move goes through change,
 * which also publishes a message on the machine's topic. Washing bays count down their step and
 * then go on to the next one or back to idle.
 */
import type { SentInBayState } from '../../src/api/inBayMachines'
import type { Id } from '../../src/api/records'
import { ArmWork } from '../../src/constants/machine'
import { enum_micro_order_status as Status } from '../../src/constants/orders'
import type { WashOrder } from '../orders/washOrder'
import type { WashOrders } from '../orders/washOrders'
import type { Clock } from '../service/clock'
import { Refusal } from '../service/envelope'
import { guidedModes } from './guidedModes'
import type { Machine, Machines } from './machines'
import type { Robots } from './robots'

interface Parts {
  machines: Machines
  clock: Clock
  orders: WashOrders
  publish: (topic: string, message: string | object) => void
}

interface Bay {
  work: ArmWork
  step: Id
  next: Id
  /**
   * Seconds until the current step ends. They run down only while washing, so a paused step
   * resumes where it was.
   */
  left: number
  fault: string
  resetting: boolean
}

/** `refunds`: the wash can't go on, and the driver gets the money back. */
export const FAULTS: Record<string, { text: string; work: ArmWork; refunds?: boolean }> = {
  '1001': { text: '有障碍', work: ArmWork.stopped },
  '1004': { text: '臂受阻', work: ArmWork.stopped },
  '1007': { text: '急停', work: ArmWork.stopped },
  '1017': { text: '需复位', work: ArmWork.stopped },
  '1024': { text: '水压异常', work: ArmWork.unusable, refunds: true },
  '1003': { text: '设备异常', work: ArmWork.unusable, refunds: true },
}
const SOLVED = '1010'

const STEP_SECONDS = 60
const RESET_SECONDS = 6
/** Gives the driver time to read why the wash is over. */
const REFUND_SECONDS = 6

/**
 * A function, so that each bay gets its own record.
 */
const idle = (): Bay => ({ work: ArmWork.ready, step: '', next: '', left: 0, fault: '', resetting: false })

export function runGuidedBays({ machines, clock, orders, publish }: Parts) {
  const bays = new Map(
    machines.machines.filter(({ kind }) => kind === 'guided').map((machine): [Machine, Bay] => [machine, idle()]),
  )
  const latest = new Map<Machine, WashOrder>()

  // An offline machine publishes nothing, and the message isn't kept for later.
  const tell = (machine: Machine, message: string | object) => {
    if (machine.online) publish(`RX_POINT_CHANGE/${machine.thirdDeviceId}`, message)
  }
  function of(machine: Machine) {
    const bay = bays.get(machine)
    if (!bay) throw new Refusal('该设备不支持此操作')
    return bay
  }
  function change(machine: Machine, news: Partial<Bay>) {
    Object.assign(of(machine), news)
    tell(machine, '1')
  }

  function start(machine: Machine, modeId: unknown = guidedModes[0].id) {
    // Ids are compared as text, because the phone may send the mode as a string. Without a mode
    // id, the first mode is used.
    const step = guidedModes.find(({ id }) => String(id) === String(modeId))?.steps?.[0]
    if (!step) throw new Refusal('请选择洗车模式')
    change(machine, { work: ArmWork.washing, step: step.id, next: '', left: STEP_SECONDS })
  }

  function goOn(machine: Machine, { step, next }: Bay) {
    const steps = guidedModes.find(mode => mode.steps?.some(({ id }) => id === step))?.steps ?? []
    // A queued step wins over the mode's own order. Otherwise step 7011 of mode 701 leads to 7012,
    // and after 7013 there is none, so the bay becomes idle. Step ids are unique across modes,
    // which is why the step alone identifies its mode.
    const following = next || steps[steps.findIndex(({ id }) => id === step) + 1]?.id
    change(machine, following ? { step: following, next: '', left: STEP_SECONDS } : idle())
  }

  clock.washing.each(seconds => {
    for (const [machine, bay] of bays) {
      if (bay.work !== ArmWork.washing) continue
      // One tick moves a bay on by one step at most: with 10 seconds left, a tick of 90 starts the
      // next step with its full 60.
      bay.left -= seconds
      if (bay.left <= 0) goOn(machine, bay)
    }
  })

  orders.watch(order => {
    const { machine, status, secondsLeft } = order
    if (!bays.has(machine)) return
    // The former order must be read before it is replaced. When a different order comes into
    // service, the former one's id is published with the end message.
    const former = latest.get(machine)
    latest.set(machine, order)
    if (former && former !== order && status === Status.ORDER_SERVING)
      tell(machine, { orderId: former.orderId, msg: '服务结束' })
    if (secondsLeft === 0 || status !== Status.ORDER_SERVING) change(machine, idle())
  })

  clock.onJump(() => {
    for (const machine of bays.keys()) tell(machine, '1')
  })

  function reset(machine: Machine) {
    // The bay counts as stopped during the 6 seconds. A new fault or an idle bay clears resetting,
    // and the callback then leaves the bay as it is.
    change(machine, { work: ArmWork.stopped, resetting: true })
    clock.washing.after(RESET_SECONDS, () => {
      const { resetting, fault } = of(machine)
      if (!resetting) return
      if (fault) tell(machine, { code: SOLVED })
      change(machine, idle())
    })
  }

  // Maps each operation code to the states it may start from. operate checks these before it runs
  // anything.
  const operations: Record<string, { from: ArmWork[]; run: (machine: Machine, modeId?: string) => void }> = {
    1: { from: [ArmWork.ready], run: start },
    2: { from: [ArmWork.washing], run: machine => change(machine, { work: ArmWork.paused }) },
    3: { from: [ArmWork.paused], run: machine => change(machine, { work: ArmWork.washing }) },
    4: { from: [ArmWork.stopped, ArmWork.paused], run: reset },
  }

  return {
    of,
    start,
    stateOf(machine: Machine) {
      const { work, step, next } = of(machine)
      // Offline hides the real work without changing it, so the bay shows its state again once it
      // is back online.
      return {
        workStatus: machine.online ? work : ArmWork.unusable,
        stepStatus: String(step),
        customStep: String(next),
        manualControl: '0',
      } satisfies SentInBayState
    },
    operate(machine: Machine, operation: string, modeId?: string) {
      const bay = of(machine)
      const known = operations[operation]
      if (!known) throw new Refusal('不支持的操作')
      if (!machine.online) throw new Refusal('设备离线，请稍后再试')
      // A bay being reset is also stopped, so without the check on resetting a second reset could
      // start.
      if (!known.from.includes(bay.work) || bay.resetting) throw new Refusal('设备状态已变化，请稍后再试')
      known.run(machine, modeId)
    },
    /** Without a known code, the fault is solved. */
    report(machine: Machine, code: string) {
      const fault = FAULTS[code]
      tell(machine, { code: fault ? code : SOLVED })
      // The step is kept, unlike after a reset, while work, queue and fault go back to idle.
      if (!fault) return change(machine, { ...idle(), step: of(machine).step })
      change(machine, { fault: code, work: fault.work, resetting: false })
      const order = orders.lastAt(machine)
      // The fault is looked at again after 6 seconds, so one solved in the meantime brings no
      // refund.
      if (fault.refunds && order) clock.waiting.after(REFUND_SECONDS, () => of(machine).fault && orders.refund(order))
    },
    /** Somebody at the bay chooses the next step, not the phone. */
    queue(machine: Machine, stepName: string) {
      const bay = of(machine)
      const steps = guidedModes.find(mode => mode.steps?.some(({ id }) => id === bay.step))?.steps ?? []
      // Takes the last step of that name: in mode 702 a queued 高压冲洗 is 7026, not 7024. A name the
      // mode lacks, or an empty one, clears the queue. The current step still runs to its end
      // first.
      change(machine, { next: steps.findLast(step => step.stepName === stepName)?.id ?? '' })
    },
  }
}

export type GuidedBays = ReturnType<typeof runGuidedBays>

/**
 * Lets callers steer both kinds through one object. Everything but these three methods comes from
 * robots unchanged.
 */
export const steerable = (robots: Robots, bays: GuidedBays) => ({
  ...robots,
  stateOf: (machine: Machine) => (machine.kind === 'guided' ? bays : robots).stateOf(machine),
  start: (machine: Machine) => (machine.kind === 'guided' ? bays : robots).start(machine),
  operate: (machine: Machine, operation: string, modeId?: string) =>
    machine.kind === 'guided' ? bays.operate(machine, operation, modeId) : robots.operate(machine, operation),
})
