/*
 * Gathers the settings that the desk offers for a machine into one record of options. Each option
 * reads the current value from the live objects with get and changes them with set, so there is no
 * second copy to keep in step. Some options here act on the machine itself, others on its station,
 * its offer, the car in front of it or its running order. The options for bays, gantries, tunnels
 * and partners are built elsewhere and merged in at the end.
 */
import { enum_micro_order_status } from '../../src/constants/orders'
import { usualRequest } from '../orders/usualRequest'
import type { WashGoods } from '../orders/washGoods'
import { sellsModes } from '../orders/washModes'
import { isUnderWay } from '../orders/washOrder'
import type { WashOrders } from '../orders/washOrders'
import { drivers } from '../people/drivers'
import type { Users } from '../people/users'
import type { Clock } from '../service/clock'
import { bayOptions } from './bayOptions'
import type { Gantries } from './gantries'
import { gantryOptions } from './gantryOptions'
import type { GantryPartners } from './gantryPartners'
import type { GuidedBays } from './guidedBays'
import type { Machine } from './machines'
import { type Plates, riskyCars } from './plates'
import { type Robots, TOOLS } from './robots'
import { tunnelOptions } from './tunnelOptions'
import type { Tunnels } from './tunnels'

export interface SettableParts {
  users: Users
  goods: WashGoods
  plates: Plates
  orders: WashOrders
  robots: Robots
  bays: GuidedBays
  gantries: Gantries
  tunnels: Tunnels
  grants: { option: Option }
  clock: Clock
  phonePosition: Option
  partners: GantryPartners
}

/**
 * The keys of choices are the values that set receives, always as text, so numeric settings
 * convert them. get should return a value that matches one of the keys.
 */
export interface Option {
  label: string
  choices: Record<string, string>
  get: (machine: Machine) => unknown
  set: (machine: Machine, value: string) => void
  /**
   * Says which machines the option applies to; without it, the option is meant for all of them.
   */
  only?: (machine: Machine) => boolean
}

export type Options = Record<string, Option>

const isRobot = ({ kind }: Machine) => kind === 'robot'
const isGuided = ({ kind }: Machine) => kind === 'guided'
/**
 * The two kinds that are driven by operations from the phone.
 */
const isSteered = (machine: Machine) => isRobot(machine) || isGuided(machine)

const siteOptions: Options = {
  station: {
    label: '门店',
    choices: { 0: '营业', 4: '人工', 3: '维护', 9: '关闭', 20: '即将开业' },
    get: ({ station }) => station.workStatus,
    // This changes the station object, so other machines that hold the same one are affected too.
    set: ({ station }, value) => Object.assign(station, { workStatus: Number(value) }),
  },
  machine: {
    label: '设备',
    choices: { 2000: '正常', 2050: '维修中' },
    get: ({ status }) => status,
    set: (machine, value) => Object.assign(machine, { status: Number(value) }),
  },
  network: {
    label: '联网',
    choices: { online: '在线', offline: '离线' },
    get: ({ online }) => (online ? 'online' : 'offline'),
    set: (machine, value) => Object.assign(machine, { online: value === 'online' }),
  },
  start: {
    label: '支付后启动',
    choices: { 0: '正常', 1: '第一次失败', 99: '一直失败' },
    // Any count above 1 is shown as the choice 99, so a value of 98 still reads as failing every
    // time.
    get: ({ failingStarts }) => (failingStarts > 1 ? 99 : failingStarts),
    set: (machine, value) => Object.assign(machine, { failingStarts: Number(value) }),
  },
}

const robotOptions = (robots: Robots): Options => ({
  robot: {
    label: '机器人',
    choices: { fine: '正常', fault: '故障停机' },
    // Only work '3' counts as a fault; any other state reads as fine.
    get: machine => (robots.of(machine).work === '3' ? 'fault' : 'fine'),
    set: (machine, value) => (value === 'fault' ? robots.stop(machine) : robots.repair(machine)),
    only: isRobot,
  },
  vacuum: {
    label: '吸尘器消息',
    choices: { 0: '正常', 1: '丢失下一条' },
    // The same counter is read and written here, so setting 1 has exactly one message to lose.
    get: machine => robots.of(machine).lostMessages,
    set: (machine, value) => Object.assign(robots.of(machine), { lostMessages: Number(value) }),
    only: isRobot,
  },
  foam: {
    label: '泡沫枪',
    choices: { 0: '关', 1: '有人在用' },
    get: machine => robots.of(machine).points[TOOLS.foam],
    set: (machine, value) => robots.switchTool(machine, TOOLS.foam, value),
    only: isRobot,
  },
})

/**
 * Maps each choice to the rate stored in the offer. The rates must differ from one another,
 * because get finds the choice by its rate.
 */
const extensionRates: Record<string, string> = { none: '', cheaper: '0.8', free: '0' }

/**
 * offerOf and carAt must return the live objects and not copies, since most setters here assign
 * straight onto them.
 */
const saleOptions = ({ goods: { offerOf }, plates: { carAt } }: SettableParts): Options => ({
  price: {
    label: '价格',
    choices: { usual: '正常', free: '0 元' },
    get: machine => (offerOf(machine).isFree ? 'free' : 'usual'),
    set: (machine, value) => Object.assign(offerOf(machine), { isFree: value === 'free' }),
  },
  extension: {
    label: '延时权益',
    choices: { none: '无', cheaper: '8 折', free: '免费' },
    // A rate of '0.8' reads as cheaper and '' as none. A rate outside the table gives undefined,
    // so no choice is selected.
    get: machine => Object.keys(extensionRates).find(key => extensionRates[key] === offerOf(machine).extension?.rate),
    // Without an extension the value goes into a throwaway object, so nothing changes.
    set: (machine, value) => Object.assign(offerOf(machine).extension ?? {}, { rate: extensionRates[value] }),
    only: machine => !!offerOf(machine).extension,
  },
  camera: {
    label: '车牌识别',
    choices: { clear: '看得清', blind: '看不清' },
    get: machine => (carAt(machine).visible ? 'clear' : 'blind'),
    set: (machine, value) => Object.assign(carAt(machine), { visible: value === 'clear' }),
  },
  car: {
    label: '车型',
    choices: { new: '新车', old: '老旧车', pickup: '皮卡' },
    // The car is recognised by its name, so entries of riskyCars need different names.
    get: machine => Object.keys(riskyCars).find(key => riskyCars[key].name === carAt(machine).name),
    // Copies every field of the chosen entry onto the car. Its visibility is a separate setting
    // above.
    set: (machine, value) => Object.assign(carAt(machine), riskyCars[value]),
    only: sellsModes,
  },
  settlement: {
    label: '结算',
    choices: { platform: '本平台', partner: '合作方（不显示金额）' },
    get: ({ isSettledByPartner }) => (isSettledByPartner ? 'partner' : 'platform'),
    set: (machine, value) => Object.assign(machine, { isSettledByPartner: value === 'partner' }),
  },
  wallets: {
    label: '支付渠道',
    choices: { all: '全部', alipay: '仅支付宝' },
    get: ({ isWithoutWechat }) => (isWithoutWechat ? 'alipay' : 'all'),
    set: (machine, value) => Object.assign(machine, { isWithoutWechat: value === 'alipay' }),
    only: sellsModes,
  },
  plateOffer: {
    label: '车牌特惠',
    choices: { none: '无', cheaper: '按车牌 6 折' },
    get: machine => (offerOf(machine).byPlate ? 'cheaper' : 'none'),
    set: (machine, value) => Object.assign(offerOf(machine), { byPlate: value === 'cheaper' }),
    only: sellsModes,
  },
})

/** Setting this ends the order that runs at the machine. */
function driverOption({ users, goods, orders, robots }: SettableParts): Option {
  // Orders are searched from the end, so the latest one still under way at the machine counts.
  const current = (machine: Machine) => orders.orders.findLast(order => order.machine === machine && isUnderWay(order))

  function occupy(machine: Machine, userId: number) {
    const driver = users.users.get(userId)
    // Creates an order with the usual request and puts it into service at once. An unknown user id
    // leaves the machine without an order.
    if (driver) orders.serve(orders.create(driver, machine, usualRequest(goods, machine)))
  }

  return {
    label: '正在使用',
    choices: { nobody: '无人', washing: '他人洗车中', left: '他人已离开', me: '我' },
    get(machine) {
      const order = current(machine)
      if (!order) return 'nobody'
      // Anyone but the one fixed sample driver counts as me, not just the latest driver.
      if (order.userId !== drivers.周明.id) return 'me'
      // Only steered machines can show left: the order runs on but the work status isn't '2'.
      // Guided bays count as steered, so the robots passed in must answer for them too, as the
      // result of steerable does.
      return isSteered(machine) && robots.stateOf(machine).workStatus !== '2' ? 'left' : 'washing'
    },
    set(machine, value) {
      const order = current(machine)
      // A paid order is put into service first, so that finish gets one that has been served.
      if (order?.status === enum_micro_order_status.ORDER_PAYED) orders.serve(order)
      if (order) orders.finish(order)
      if (value === 'nobody') return
      // Both washing and left create an order for the other driver. Only washing starts the arm,
      // and that difference is what get reads back.
      occupy(machine, value === 'me' ? users.latestDriver() : drivers.周明.id)
      if (value === 'washing' && isSteered(machine)) robots.start(machine)
    },
  }
}

/**
 * The keys must stay unique across all parts, because a later spread replaces an earlier option of
 * the same name.
 */
export const machineOptions = (parts: SettableParts): Options => ({
  ...siteOptions,
  driver: driverOption(parts),
  ...robotOptions(parts.robots),
  ...bayOptions(parts),
  ...gantryOptions(parts.gantries, parts.clock),
  ...parts.partners.options,
  ...tunnelOptions(parts.tunnels),
  grant: parts.grants.option,
  ...saleOptions(parts),
  phone: parts.phonePosition,
})
