/*
 * Simulates the gantry wash machines, keeping one state record per gantry for its work, car, doors
 * and sensor strip. Order news, arriving cars and resets move that state, and whatever takes time
 * is finished by a timer on the clock. A gantry holds at most one pending timer, in stopWaiting,
 * which change cancels before it applies anything new. pointsOf turns the state into the data
 * points for the app.
 */
import type { SentPoints } from '../../src/api/machines'
import { enum_micro_order_status as Status } from '../../src/constants/orders'
import type { WashOrders } from '../orders/washOrders'
import type { Clock } from '../service/clock'
import { Refusal } from '../service/envelope'
import type { Machine, Machines } from './machines'

interface Parts {
  machines: Machines
  clock: Clock
  orders: WashOrders
}

export type Place = 'none' | 'short' | 'ahead' | 'parked'

interface Gantry {
  /** "stopped" means in the middle of a wash. */
  work: 'standby' | 'washing' | 'stopped' | 'homing'
  car: Place
  doors: { left: boolean; right: boolean }
  touched: boolean
  needsStaff?: boolean
  /** The machine will stop again on its way home. */
  blocked: boolean
  seenAt: number
  stopWaiting?: () => void
}

const SECONDS = { toPark: 8, home: 7, untilBlocked: 3, toLeave: 30 }

export function runGantries({ machines, clock, orders }: Parts) {
  const gantries = new Map(
    machines.machines
      .filter(({ kind }) => kind === 'gantry')
      .map((machine): [Machine, Gantry] => [
        machine,
        {
          work: 'standby',
          car: 'none',
          doors: { left: false, right: false },
          touched: false,
          blocked: false,
          seenAt: 0,
        },
      ]),
  )

  const listeners: ((machine: Machine) => void)[] = []

  // Throws for any machine that isn't a gantry, so callers that may get another kind ask has
  // first.
  function of(machine?: Machine) {
    const gantry = machine && gantries.get(machine)
    if (!gantry) throw new Refusal('该设备不支持此操作')
    return gantry
  }

  // Drops the pending timer first, so a late callback can't overwrite newer state. A new timer
  // comes in as stopWaiting within the news, which is spread last and so wins over the undefined.
  const change = (gantry: Gantry, news: Partial<Gantry>) => {
    gantry.stopWaiting?.()
    Object.assign(gantry, { stopWaiting: undefined, ...news })
  }

  /** A machine on its way home isn't stopped by the car. */
  function place(gantry: Gantry, car: Place) {
    // Plain assignment keeps the homing timer alive; change would cancel it and the gantry would
    // never arrive.
    if (gantry.work === 'homing') gantry.car = car
    else change(gantry, { car })
  }

  orders.watch(({ machine, status }) => {
    const gantry = gantries.get(machine)
    if (!gantry) return
    if (status === Status.ORDER_SERVING) change(gantry, { work: 'washing', car: 'parked' })
    // A gantry stopped in mid-wash stays stopped when its order completes. After a normal wash the
    // car remains parked for another 30 seconds of the washing clock.
    if (status === Status.ORDER_COMPLETE && gantry.work === 'washing')
      change(gantry, {
        work: 'standby',
        stopWaiting: clock.washing.after(SECONDS.toLeave, () => change(gantry, { car: 'none' })),
      })
  })

  function expectCar(machine: Machine) {
    const gantry = of(machine)
    // The first call sets the car to short, so repeated calls return here and don't restart the 8
    // seconds.
    if (gantry.work !== 'standby' || gantry.car !== 'none') return
    change(gantry, {
      car: 'short',
      stopWaiting: clock.waiting.after(SECONDS.toPark, () => change(gantry, { car: 'parked' })),
    })
  }

  const stop = (machine: Machine, needsStaff = false) => change(of(machine), { work: 'stopped', needsStaff })

  function goHome(machine: Machine) {
    if (!machine.online) throw new Refusal('设备离线，请稍后再试')
    const gantry = of(machine)
    if (gantry.work !== 'stopped') throw new Refusal('洗车机未处于停止状态，无需复位')
    // The way is judged once, at the start. If it is free, the gantry reaches standby after 7
    // seconds and the listeners are told; if blocked, it is back at stopped after 3 and they hear
    // nothing.
    const stopWaiting = gantry.blocked
      ? clock.washing.after(SECONDS.untilBlocked, () => change(gantry, { work: 'stopped' }))
      : clock.washing.after(SECONDS.home, () => {
          change(gantry, { work: 'standby' })
          for (const listener of listeners) listener(machine)
        })
    change(gantry, { work: 'homing', stopWaiting })
  }

  function pointsOf(machine: Machine): SentPoints {
    // A car that is short sets B but not A, one that is ahead sets A but not B, and a parked one
    // sets both. While washing, all four process points are '0'.
    const { work, car, touched } = of(machine)
    const on = (is: boolean) => (is ? '1' : '0')
    return {
      ONLINE: machine.online ? 1 : 0,
      '洗车进程-待机中': on(work === 'standby'),
      '洗车进程-停止中': on(work === 'stopped'),
      '洗车进程-报警': on(work === 'stopped'),
      '洗车进程-归位': on(work === 'homing'),
      '停好车判断-停好车': on(car === 'parked'),
      '停车位置监控-停车检测A': on(car === 'parked' || car === 'ahead'),
      '停车位置监控-停车检测B': on(car === 'parked' || car === 'short'),
      '停车位置监控-车身检测I': on(car !== 'none'),
      '停车位置监控-轮毂检测D': on(car !== 'none'),
      '功能按钮-防碰撞功能开启': 1,
      '传感器检测-左前竖防撞胶条': on(touched),
    }
  }

  return {
    of,
    has: (machine: Machine) => gantries.has(machine),
    change,
    place,
    expectCar,
    stop,
    goHome,
    onHome: (listener: (machine: Machine) => void) => void listeners.push(listener),
    pointsOf,
  }
}

export type Gantries = ReturnType<typeof runGantries>
