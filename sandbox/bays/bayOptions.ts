/*
 * Describes the switches with which the desk puts a bay into a given situation. Each option pairs
 * a reader with a writer, and both work on the live bay, its machine, its orders or the Bluetooth
 * part, so nothing is stored here. Values arrive as text and are converted where the target needs
 * another type.
 */
import { BayOrderState as Status } from '../../src/constants/bays'
import { ArmWork } from '../../src/constants/machine'
import { drivers } from '../people/drivers'
import type { Users } from '../people/users'
import { faults } from './bayMachine'
import { age, type BayOrders } from './bayOrders'
import type { Bay } from './bays'
import type { BayBluetooth } from './bluetooth'

/**
 * The keys of the choices are the texts that the writer receives.
 */
export interface BayOption {
  label: string
  choices: Record<string, string>
  get: (bay: Bay) => unknown
  set: (bay: Bay, value: string) => void
}

const MINUTE = 60_000

/**
 * The value is compared with 'true' because the text 'false' would itself count as true. The bay
 * tells of the change, so that open pages can follow.
 */
const flag = (
  label: string,
  [no, yes]: [string, string],
  name: 'isOnline' | 'isLocked' | 'isUpgrading' | 'isNear' | 'isTurned',
): BayOption => ({
  label,
  choices: { false: no, true: yes },
  get: ({ setting }) => setting[name],
  set(bay, value) {
    bay.setting[name] = value === 'true'
    bay.tell('1')
  },
})

export function bayOptions(users: Users, orders: BayOrders, bluetooth: BayBluetooth): Record<string, BayOption> {
  function occupy(bay: Bay, userId: number) {
    // The bay has to be freed first: the new order does not ask to take over, so its payment would
    // be turned down while another order is being served.
    orders.takeOver(bay)
    const order = orders.create(bay, userId)
    orders.pay(order, orders.addPurchase(order, 1))
  }
  return {
    status: {
      label: '门店',
      choices: { 2: '营业', 1: '即将开业', 3: '维护中', 4: '已关闭' },
      get: ({ setting }) => setting.status,
      set: ({ setting }, value) => Object.assign(setting, { status: value }),
    },
    selfService: {
      label: '自助',
      choices: { on: '开放', later: '非自助时段', off: '关闭' },
      get: ({ setting }) => setting.selfService,
      set: ({ setting }, value) => Object.assign(setting, { selfService: value }),
    },
    online: flag('联网', ['离线', '在线'], 'isOnline'),
    locked: flag('锁定', ['未锁', '已锁定'], 'isLocked'),
    upgrading: flag('固件', ['正常', '升级中'], 'isUpgrading'),
    near: flag('用户定位', ['太远', '在现场'], 'isNear'),
    turned: flag('车头', ['朝里', '朝外'], 'isTurned'),
    manual: {
      label: '手动控制',
      choices: { false: '否', true: '现场控制中' },
      get: ({ machine }) => machine.state.isManual,
      set: ({ machine }, value) => machine.change({ isManual: value === 'true' }),
    },
    place: {
      label: '洗车臂',
      choices: { home: '在原位', away: '不在原位' },
      // There is no separate place of the arm: stopped means away, so it also reads as away during
      // a reset.
      get: ({ machine }) => (machine.state.work === ArmWork.stopped ? 'away' : 'home'),
      // Bringing the arm home also ends a running mode.
      set: ({ machine }, value) => (value === 'away' ? machine.change({ work: ArmWork.stopped }) : machine.rest()),
    },
    reset: {
      label: '下次复位',
      choices: { false: '成功', true: '失败' },
      get: ({ machine }) => machine.state.failsReset,
      // Set without telling anyone, as nothing changes until the next reset ends.
      set: ({ machine }, value) => Object.assign(machine.state, { failsReset: value === 'true' }),
    },
    fault: {
      label: '故障',
      choices: Object.fromEntries(Object.entries(faults).map(([code, { text }]) => [code, text])),
      // A fault is an event, so no choice stays selected.
      get: () => undefined,
      set: ({ machine }, value) => machine.fail(value),
    },
    driver: {
      label: '正在使用',
      choices: { nobody: '无人', other: '他人', me: '我' },
      get(bay) {
        const order = orders.serving(bay)
        if (!order) return 'nobody'
        // One fixed driver plays the other person; an order of anybody else counts as one's own.
        return order.userId === drivers.周明.id ? 'other' : 'me'
      },
      set(bay, value) {
        const order = orders.serving(bay)
        if (value === 'nobody') return order && orders.end(order)
        occupy(bay, value === 'me' ? users.latestDriver() : drivers.周明.id)
      },
    },
    time: {
      label: '已付时长',
      choices: { soon: '剩 10 秒', 10: '用完 10 分钟', 31: '用完 31 分钟' },
      get: () => undefined,
      set(bay, value) {
        const order = orders.orders.findLast(one => one.bay === bay && one.status === Status.serving)
        const end = Date.now() + (value === 'soon' ? 10_000 : -Number(value) * MINUTE)
        // Shifts start and end together, so the length stays the same. With 20 minutes left,
        // 'soon' shifts by 19 minutes 50 seconds. After 'used up for 10 minutes' the order can
        // still be extended; 31 minutes lies past the 30 of grace, so the next clock step ends it.
        if (order) age(order, order.endsAt - end)
        bay.tell('1')
      },
    },
    bluetooth: {
      label: '蓝牙',
      choices: { linked: '可连接', silent: '搜索不到', cut: '断开一次', lost: '丢失下次启停指令' },
      // A cut and a lost command happen once and so are not shown as a lasting choice.
      get: bay => (bluetooth.air.silent.has(bay.hardwareCode) ? 'silent' : 'linked'),
      set(bay, value) {
        if (value === 'silent') bluetooth.air.silent.add(bay.hardwareCode)
        if (value === 'linked') bluetooth.air.silent.delete(bay.hardwareCode)
        // The count belongs to the air that the bays share, not to this bay.
        if (value === 'lost') bluetooth.air.lostWrites = 1
        // Going silent also cuts, so that a link already open does not outlast it.
        if (value === 'cut' || value === 'silent') bluetooth.cut(bay)
      },
    },
  }
}
