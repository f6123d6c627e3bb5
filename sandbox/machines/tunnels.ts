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

export type TunnelPlace = 'none' | 'short' | 'ahead' | 'left' | 'right' | 'parked' | 'long' | 'high'

interface Tunnel {
  work: 'standby' | 'washing' | 'alarm' | 'stopped'
  car: TunnelPlace
  gate: 'closed' | 'moving' | 'opened'
  /** The tunnel accepts commands, but doesn't move. */
  isStuck: boolean
  isBlocked: boolean
  stopWaiting?: () => void
}

const SECONDS = { toTheEnd: 8, back: 6, gate: 4 }

const hints: Partial<Record<TunnelPlace, number>> = { none: 0, short: 1, ahead: 2, left: 3, right: 4 }

export function runTunnels({ machines, clock, orders }: Parts) {
  const tunnels = new Map(
    machines.machines
      .filter(({ kind }) => kind === 'tunnel')
      .map((machine): [Machine, Tunnel] => [
        machine,
        { work: 'standby', car: 'none', gate: 'closed', isStuck: false, isBlocked: false },
      ]),
  )

  function of(machine?: Machine) {
    const tunnel = machine && tunnels.get(machine)
    if (!tunnel) throw new Refusal('该设备不支持此操作')
    return tunnel
  }

  const change = (tunnel: Tunnel, news: Partial<Tunnel>) => {
    tunnel.stopWaiting?.()
    Object.assign(tunnel, { stopWaiting: undefined, ...news })
  }

  orders.watch(({ machine, status }) => {
    const tunnel = tunnels.get(machine)
    if (!tunnel) return
    if (status === Status.ORDER_SERVING) change(tunnel, { work: 'washing', car: 'parked' })
    if (status === Status.ORDER_COMPLETE && tunnel.work === 'washing') change(tunnel, { work: 'standby', car: 'none' })
  })

  function expectCar(machine: Machine) {
    const tunnel = of(machine)
    if (tunnel.work !== 'standby' || tunnel.car !== 'none') return
    const back = () =>
      change(tunnel, {
        car: 'ahead',
        stopWaiting: clock.waiting.after(SECONDS.back, () => change(tunnel, { car: 'parked' })),
      })
    change(tunnel, { car: 'short', stopWaiting: clock.waiting.after(SECONDS.toTheEnd, back) })
  }

  function moveGate(machine: Machine, isOpen: boolean) {
    if (!machine.online) throw new Refusal('设备离线，请稍后再试')
    const tunnel = of(machine)
    if (tunnel.work !== 'standby') throw new Refusal('前车清洗中，暂时无法开闸')
    if (!isOpen && tunnel.isBlocked) throw new Refusal('道闸下方有车辆，无法关闸')
    if (tunnel.isStuck) return
    tunnel.gate = 'moving'
    clock.waiting.after(SECONDS.gate, () => {
      tunnel.gate = isOpen ? 'opened' : 'closed'
    })
  }

  function pointsOf(machine: Machine): SentPoints {
    const { work, car, gate, isBlocked } = of(machine)
    // some points come as numbers, the others as text
    const on = (is: boolean) => (is ? '1' : '0')
    return {
      ONLINE: machine.online ? 1 : 0,
      '洗车机状态-待机中': on(work === 'standby'),
      '洗车机状态-报警中': on(work === 'alarm'),
      '洗车机状态-停止中': on(work === 'stopped'),
      '洗车判断-车辆超长': on(car !== 'long'),
      '洗车判断-车辆超高': on(car !== 'high'),
      '洗车判断-停好车': on(car === 'parked'),
      '洗车判断-停车提示': hints[car] ?? 0,
      '传感器检测-入口光电': isBlocked ? 0 : 1,
      '洗车判断-2道闸开到位': on(gate === 'opened'),
      '洗车判断-2道闸关到位': on(gate === 'closed'),
    }
  }

  return { of, has: (machine: Machine) => tunnels.has(machine), change, expectCar, moveGate, pointsOf }
}

export type Tunnels = ReturnType<typeof runTunnels>
