/*
 * Adds the desk panel that shows each washing machine with its code, car, last order and settings,
 * and that changes those settings. The options from machineOptions drive both directions: their
 * getters fill the state and the drawing, and their setters run when the desk posts a switch.
 * State is read anew on each request, apart from the usual choices, which are recorded once when
 * the panel is added. Text state and drawing both go through stateOf, so they agree.
 */
import { MICRO_ORDER_STATUS_TITLE } from '../../src/constants/orders'
import type { Desk } from '../desk/desk'
import { chosenOf, drawCode, drawDevice } from '../desk/devices'
import { html } from '../desk/html'
import { known, optionFor } from '../desk/input'
import { isUnderWay } from '../orders/washOrder'
import { machineOptions, type SettableParts } from './machineOptions'
import type { Machine, Machines } from './machines'

interface Parts extends SettableParts {
  machines: Machines
}

const kinds = {
  robot: '机器人洗车',
  timed: '计时自助洗车',
  guided: '引导自助洗车',
  gantry: '龙门洗车机',
  tunnel: '隧道洗车机',
}

const otherCodes = [
  { name: '西溪里商家会员卡', path: '/autowashA0/rightMarket.html?productCode=5-XIXI' },
  { name: '旧洗车票', path: '/active/act-washticket.html?ticketNo=880123' },
  { name: '加油送洗车', path: '/active/gas-freewash-micro.html' },
]

const codePages: Record<Machine['kind'], string> = {
  robot: 'autowash-a0.html?deviceNo=',
  timed: 'autowash-a0.html?deviceNo=',
  guided: 'autowash-a02.html?deviceNo=',
  gantry: 'autowash.html?factoryId=',
  tunnel: 'autowash-tunnel.html?factoryId=',
}
/**
 * The page and the parameter name depend on the kind, but the value is the device number in each
 * case: machine 3301 gives /pay/autowash.html?factoryId=3301.
 */
const codeOf = ({ kind, deviceNo }: Machine) => `/pay/${codePages[kind]}${deviceNo}`

/**
 * Keyed by the workStatus that robots.stateOf returns.
 */
const works: Record<string, string> = { 0: '不可用', 1: '待机', 2: '洗车中', 3: '停机，等待恢复', 4: '已暂停' }

/**
 * Minutes and seconds, each cut to a whole number and padded: 95 gives 01:35. Minutes aren't
 * wrapped into hours, so 3600 gives 60:00.
 */
const clockTime = (seconds: number) =>
  [seconds / 60, seconds % 60].map(part => String(Math.floor(part)).padStart(2, '0')).join(':')

export function addMachinesPanel(desk: Desk, parts: Parts) {
  const { machines, orders, robots, plates } = parts
  const options = machineOptions(parts)
  // An option without "only" applies to all machines. The filter comes before get, so a getter
  // such as the tunnel's isn't asked about a machine that it doesn't serve.
  const optionsFor = (machine: Machine) =>
    Object.fromEntries(
      Object.entries(options)
        .filter(([, { only }]) => !only || only(machine))
        .map(([name, { label, choices, get }]) => [name, { label, choices, chosen: get(machine) }]),
    )
  // Taken while the panel is being added, so settings changed before that count as usual and later
  // ones stand out against them. The Machine object itself is the key.
  const usual = new Map(machines.machines.map(machine => [machine, chosenOf(optionsFor(machine))]))

  // The spreads come last, so a robot field or an option with the same name as an earlier field
  // would replace it. The seconds are 0 unless an order is under way.
  const stateOf = (machine: Machine) => {
    const order = orders.lastAt(machine)
    return {
      deviceNo: machine.deviceNo,
      name: machine.station.name,
      code: codeOf(machine),
      plate: plates.carAt(machine).plate,
      orderId: order?.orderId,
      orderStatus: order?.status,
      secondsLeft: order && isUnderWay(order) ? Math.round(order.secondsLeft) : 0,
      ...robots.stateOf(machine),
      ...chosenOf(optionsFor(machine)),
    }
  }

  // Without an order, orderStatus falls back to 0 but isn't shown, because the line depends on
  // orderId. Zero seconds left hides the clock.
  const drawMachine = (machine: Machine, origin: string) => {
    const { orderId, orderStatus = 0, secondsLeft, plate, workStatus } = stateOf(machine)
    const robotState = machine.kind === 'robot' ? ` · ${works[workStatus]}` : ''
    return drawDevice({
      id: machine.deviceNo,
      address: origin + codeOf(machine),
      name: kinds[machine.kind],
      lines: [
        `${machine.station.name} ${machine.num} 号 · ${plate}${robotState}`,
        orderId
          ? `订单 ${orderId} ${MICRO_ORDER_STATUS_TITLE[orderStatus]}${secondsLeft ? ` ${clockTime(secondsLeft)}` : ''}`
          : '还没有订单',
      ],
      action: '/sandbox/machines/set',
      values: { deviceNo: machine.deviceNo },
      options: optionsFor(machine),
      usual: usual.get(machine) ?? {},
      first: ['driver', 'parking', 'conveyor'],
    })
  }

  desk.addPanel('machines', {
    title: '洗车机',
    state: () => machines.machines.map(stateOf),
    view: origin =>
      `<div class="devices">${machines.machines.map(machine => drawMachine(machine, origin)).join('')}</div><div class="codes">${otherCodes
        .map(({ name, path }) => `<figure>${drawCode(origin + path)}${html`<figcaption>${name}</figcaption>`}</figure>`)
        .join('')}</div>`,
    switches: {
      set: {
        fields: { deviceNo: '', option: '', value: '' },
        // The checks run from machine to option to whether the two fit, all before set, so a
        // refused switch changes nothing. A false from "only" is turned into undefined, the same
        // value that find gives for an unknown machine.
        run({ deviceNo, option, value }) {
          const machine = known(machines.find(deviceNo), deviceNo)
          const { set, only = () => true } = optionFor(options, option, value)
          known(only(machine) || undefined, `${deviceNo}: ${option}`)
          set(machine, value ?? '')
        },
      },
    },
  })
}
