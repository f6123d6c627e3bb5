/*
 * Builds a table of switches that read and force the state of the simulated lane, its orders, the
 * robot and the saved habits. Each option pairs the choices it offers with a getter for the
 * present value and a setter that takes the chosen key as text. Setters for points go through the
 * lane so that subscribers hear of them, while those for settings and the car mostly write
 * straight into the shared objects. The order option is the most involved, since it has to bring
 * the orders, the robot and the lane into one consistent situation.
 */
import type { SentRefuelHabit } from '../../src/api/refuelVehicles'
import { drivers } from '../people/drivers'
import type { Users } from '../people/users'
import { Device, type Lane } from './lane'
import { type RefuelOrders, Status } from './refuelOrders'
import type { Robot } from './robot'

interface FuelOption {
  label: string
  choices: Record<string, string>
  get: () => unknown
  set: (value: string) => void
}

const faults = {
  0: '恢复正常',
  '107-1002': '人员入侵',
  '101-1001': '手动开盖',
  '101-5017': '油箱盖未解锁',
  '102-5001': '油枪异位',
  '103-5003': '油品未出',
  '106-1001': '人工服务',
  '106-1018': '人工服务，可关单',
  '106-5040': '自己关盖',
  '108-1005': '急停',
  '108-5011': '设备急停',
  '109-5012': '设备暂停',
}

interface Parts {
  users: Users
  lane: Lane
  orders: RefuelOrders
  robot: Robot
  habits: Map<string, SentRefuelHabit>
}

export function fuelOptions({ users, lane, orders, robot, habits }: Parts): Record<string, FuelOption> {
  // These are the lane's own objects, not copies. Getters stay current because the lane changes
  // them in place and does not replace them.
  const { setting, points, state } = lane
  const point = (label: string, key: keyof typeof points, choices: Record<string, string>): FuelOption => ({
    label,
    choices,
    get: () => points[key],
    // lane.change both stores and publishes the value; assigning to points directly would leave
    // subscribers with the old one.
    set: value => lane.change({ [key]: value }),
  })

  // "next" starts 周明 at once and leaves earlier orders as they are. The other choices first close
  // every open order, and "nobody" stops there.
  function serve(who: string) {
    if (who === 'next') return void robot.start(drivers.周明.id, {})
    for (const order of orders.orders) if (order.orderEnable) orders.end(order, Status.done)
    // Step 0 halts the robot's tick, and the "0" message below lifts a reported problem that would
    // hold up the next order. Both must come before robot.start, which sets step 1.
    robot.work.step = 0
    lane.say('0')
    lane.change({ deviceStatus: Device.idle })
    if (who === 'other') robot.start(drivers.周明.id, {})
    if (who === 'me') robot.start(users.latestDriver(), {})
    if (who !== 'unpaid') return
    const order = orders.create(users.latestDriver(), {})
    // The figures fit the default 95 at 793 fen: 23518 × 793 / 1000 rounds to 18650. They must be
    // set before end, which copies realtimeAmount into oilActualAmount.
    Object.assign(order, { realtimeAmount: 18_650, realtimeQuantity: 23_518 })
    orders.end(order, Status.unpaid)
  }

  return {
    site: {
      label: '车辆',
      choices: {
        in: '开进来',
        1: '停好',
        0: '没有车',
        2: '左斜',
        3: '右斜',
        4: '太靠后',
        5: '太靠前',
        6: '偏左',
        7: '偏右',
        8: '请停车',
      },
      get: () => points.carSite,
      // driveIn does nothing unless the site is "0" and no drive is under way, and place("0")
      // brings about both.
      set(value) {
        lane.place(value === 'in' ? '0' : value)
        if (value === 'in') lane.driveIn()
      },
    },
    reverse: point('车头', 'reverseStatus', { 0: '朝前', 2: '反向' }),
    fits: point('车型适配', 'adaptiveStatus', { 1: '可服务', 2: '特殊车辆' }),
    cover: {
      label: '开盖',
      choices: { 3: '机器人可开', 2: '只能自己开', 1: '不支持' },
      get: () => state.car.carAdaptationType,
      set: value => Object.assign(state.car, { carAdaptationType: value }),
    },
    semi: point('时段', 'semiAutomaticStatus', { 1: '全自动', 2: '仅自己开盖' }),
    pays: {
      label: '支付',
      choices: { '2,3': '卡和手机', 2: '只有加油卡' },
      // saveOrder looks for the wished oilPayType in this text, so with "2" alone an order with
      // type "3" is refused.
      get: () => setting.payTypes,
      set: value => Object.assign(setting, { payTypes: value }),
    },
    operation: {
      label: '营业',
      choices: { 2: '正常', 5: '休息', 3: '暂停' },
      get: () => setting.operation,
      set(operation) {
        // Operation "2" has no entry here, so the tip of an earlier closure is cleared.
        const scanTip = { 5: '夜间休息，明早 6 点恢复机器人加油', 3: '油罐车卸油中，约 20 分钟后恢复' }[operation]
        Object.assign(setting, { operation, scanTip: scanTip ?? '' })
        // The operation is no point and has no message of its own. Reporting the unchanged device
        // status still gives subscribers a message after the switch.
        lane.report('deviceStatus', points.deviceStatus)
      },
    },
    near: {
      label: '用户定位',
      choices: { true: '在现场', false: '太远' },
      get: () => setting.isNear,
      // The choice arrives as text, and "false" would count as true if it were merely cast.
      set: value => Object.assign(setting, { isNear: value === 'true' }),
    },
    island: {
      label: '加油岛',
      choices: { 2: '右侧', 1: '左侧' },
      get: () => setting.laneDir,
      set: value => Object.assign(setting, { laneDir: value }),
    },
    camera: {
      label: '现场画面',
      choices: { true: '有', false: '没有' },
      get: () => setting.hasCamera,
      set: value => Object.assign(setting, { hasCamera: value === 'true' }),
    },
    order: {
      label: '订单',
      choices: { nobody: '没有', me: '我正在加油', other: '他人正在加油', unpaid: '我有未付款的', next: '轮到他人' },
      // A running order wins over an unpaid one, so "unpaid" shows only when nobody is refuelling.
      // Any server but 周明 counts as "me", and "next" is never returned because it is an action.
      get() {
        const serving = orders.serving()
        if (serving) return serving.userId === drivers.周明.id ? 'other' : 'me'
        return orders.openOf(users.latestDriver()) ? 'unpaid' : 'nobody'
      },
      set: serve,
    },
    commands: {
      label: '操作指令',
      choices: { true: '能到达', false: '无响应' },
      get: () => state.takesCommands,
      set: value => Object.assign(state, { takesCommands: value === 'true' }),
    },
    fault: {
      label: '设备上报',
      choices: faults,
      // say("0") leaves no stored message, which reads back as 0, the choice for normal running.
      get: () => state.message?.code ?? 0,
      set: code => lane.say(code),
    },
    habits: {
      label: '加油习惯',
      choices: { none: '清除', card: '加油卡 92#', full: '手机支付 95# 加满' },
      get: () => undefined,
      set(value) {
        // Removes the habits of all plates, not just that of the present car, so one saved habit
        // remains at most.
        habits.clear()
        const plate = state.car.plateNumber ?? ''
        if (value === 'card')
          habits.set(plate, { oilPayType: '2', oilProductNum: '92', coverMode: '1', oilType: 'null' })
        if (value === 'full') habits.set(plate, { oilPayType: '3', oilProductNum: '95', coverMode: '2', oilType: '2' })
      },
    },
  }
}
