/*
 * Plays a wash that stops halfway, through the driver's emergency stop or an alarm from the desk,
 * and answers the app's questions about it. `halt` marks the order and stops a gantry; `settle`
 * later completes or refunds the order, set off by a timer, by the gantry coming home or by the
 * desk. The desk's `choice` is shared by all of them.
 */
import type { Hono } from 'hono'
import type { SentWashAlarm } from '../../src/api/machines'
import { enum_micro_order_status as Status } from '../../src/constants/orders'
import type { Desk } from '../desk/desk'
import type { Gantries } from '../machines/gantries'
import { type Machine, type Machines, STATION_NUMBERS } from '../machines/machines'
import type { Clock } from '../service/clock'
import { answer, Refusal } from '../service/envelope'
import { sellsModes } from './washModes'
import type { WashOrder } from './washOrder'
import type { WashOrderCalls } from './washOrderCalls'
import type { WashOrders } from './washOrders'

interface Parts {
  machines: Machines
  gantries: Gantries
  orders: WashOrders
  calls: WashOrderCalls
  clock: Clock
}

/**
 * `toEnd` and `alarm` run from the halt to `settle`, after an emergency stop and an alarm
 * respectively; `toRefund` runs from there to the refund.
 */
const SECONDS = { toRecognise: 6, toEnd: 12, toRefund: 12, alarm: 90 }

const causes = [
  '车辆在洗车过程中移动',
  '后视镜或雨刮没有收好',
  '车身有凸出的加装件',
  '有人或物品进入洗车区域',
  '洗车机感应到障碍物',
]

/**
 * `until` is the share of the wash at which a step ends, not included. The list must stay in
 * rising order, because the first entry above the current share is taken.
 */
const steps: [until: number, pointName: string][] = [
  [0.08, '前进预洗'],
  [0.2, '顶刷下，开始洗车'],
  [0.32, '侧刷洗车头程序'],
  [0.45, '清洗车身程序'],
  [0.55, '清洗车尾程序1'],
  [0.65, '后退刷洗程序'],
  [0.75, '前进水刀程序'],
  [0.82, '后退打蜡程序'],
  [0.95, '前进风干程序'],
  [1, '归位程序'],
]

export function addStoppedWashes(app: Hono, desk: Desk, { machines, gantries, orders, calls, clock }: Parts) {
  // Both fields are read when they are needed and not stored with the order, so a new choice also
  // affects washes that have already stopped.
  const choice = { ends: 'complete', recovers: 'staff' }

  const isLeftToDriver = (machine: Machine) => choice.recovers === 'driver' && gantries.has(machine)

  const halt = (order: WashOrder, how: 'isAlarm' | 'isEmergency') => {
    // The timer holds on to this object and not to the order. If the order is halted again, the
    // earlier timer can't mark the new halt as recognised too soon.
    const halted = { [how]: true, isRecognised: false }
    order.halted = halted
    clock.waiting.after(SECONDS.toRecognise, () => {
      halted.isRecognised = true
    })
    // The second argument is true only for an alarm that staff have to clear.
    if (gantries.has(order.machine)) gantries.stop(order.machine, how === 'isAlarm' && choice.recovers === 'staff')
  }
  /** The machine hasn't finished the wash: the order counts as complete or is paid back, as the desk has chosen. */
  function settle(order: WashOrder) {
    // Several timers and callers can reach the same order. Once it is no longer being served, a
    // late one does nothing.
    if (order.status !== Status.ORDER_SERVING) return
    if (choice.ends === 'complete') return orders.finish(order)
    orders.turn(order, Status.ORDER_WAIT_REFUND)
    clock.waiting.after(SECONDS.toRefund, () => orders.refund(order))
  }

  // once the machine is back in its home position, the driver may scan it again
  gantries.onHome(machine => {
    // The gantry can also come home after a wash that wasn't halted; such an order is left alone
    // here.
    const order = orders.lastAt(machine)
    if (order?.halted) settle(order)
  })

  app.post('/washorder/washCar/stop', async context => {
    const { factoryNo, orderNo } = await context.req.parseBody()
    const order = orders.orders.find(one => one.orderNo === orderNo && one.machine.deviceNo === factoryNo)
    // An order of another driver gets the same answer as one that doesn't exist.
    if (!order || !calls.isOwn(context, order)) throw new Refusal('订单不存在')
    if (order.status !== Status.ORDER_SERVING) throw new Refusal('洗车机未在服务中')
    if (!order.machine.online) throw new Refusal('设备离线，请按下洗车机旁的红色急停按钮')
    halt(order, 'isEmergency')
    // A gantry that gets home sooner settles the order first, and this timer then finds nothing to
    // do.
    clock.waiting.after(SECONDS.toEnd, () => settle(order))
    return answer(context)
  })

  app.get('/washorder/washAlarm/getByUser', context => {
    const { halted, machine } = calls.own(context)
    // An emergency stop gives null too, since only an alarm has a recovery to tell about.
    return answer(context, halted?.isAlarm ? { userRecovery: isLeftToDriver(machine) ? 1 : 0 } : null)
  })

  app.get('/washorder/alarmInfoAndCategory', context => {
    const { halted, machine, status } = calls.own(context)
    if (!halted) return answer(context)
    // For the first 6 seconds after the halt the app gets category 0, and the details follow once
    // the cause is recognised.
    if (!halted.isRecognised) return answer(context, { washAlarmCategoryId: 0 })
    // An alarm brings a picture, filed under the number of the machine's station, and the causes
    // as one text joined by `$`. An emergency stop leaves both empty.
    return answer(context, {
      washAlarmCategoryId: halted.isAlarm ? 12 : 31,
      name: halted.isAlarm ? '洗车机碰撞报警' : '洗车机已紧急停止',
      resetTip: JSON.stringify({
        alarmPic: halted.isAlarm ? { [STATION_NUMBERS[machine.kind]]: 'collision.jpg' } : {},
        sceneTxt: halted.isAlarm ? causes.join('$') : '',
      }),
      prompt: '工作人员$_$请留在车内，不要移动车辆。工作人员已收到通知，正在赶来。',
      refundType: status === Status.ORDER_ALL_REFUNDED ? 1 : 0,
      grantResetType: 0,
    } satisfies SentWashAlarm)
  })

  app.get('/device/deviceNew/listMachineProcess', context => {
    const machine = machines.find(context.req.query('deviceId'))
    const order = machine && orders.lastAt(machine)
    if (!order || order.status !== Status.ORDER_SERVING) return answer(context)
    // With 600 seconds in full and 420 left the share is 0.3, and the first step above it is
    // 侧刷洗车头程序 at 0.32. At a share of 1 no step matches, so only 洗车机通电 stays lit.
    const share = 1 - order.secondsLeft / order.fullSeconds
    const current = order.halted ? '中止洗车中' : steps.find(([until]) => share < until)?.[1]
    const points = ['洗车机通电', ...steps.map(([, name]) => name), '中止洗车中']
    return answer(
      context,
      points.map(pointName => ({ pointName, status: pointName === current || pointName === '洗车机通电' ? '1' : '0' })),
    )
  })

  const running = () =>
    orders.orders.filter(({ machine, status }) => sellsModes(machine) && status === Status.ORDER_SERVING)
  desk.addPanel('runningWashes', {
    title: '机洗进行中（在洗车机上选“正在使用：我”开始一次）',
    state: () =>
      running().map(({ orderId, userId, machine, secondsLeft, halted }) => ({
        orderId,
        userId,
        deviceNo: machine.deviceNo,
        剩余秒: Math.round(secondsLeft),
        状态: halted ? (halted.isAlarm ? '报警停机' : '紧急停止') : '洗车中',
        停机后: choice.ends === 'complete' ? '按完成结束' : '退款',
        复位: isLeftToDriver(machine) ? '车主自己恢复' : '工作人员恢复',
      })),
    switches: {
      alarm: {
        label: '让洗车机报警',
        fields: { recovers: { staff: '工作人员恢复', driver: '车主自己恢复（仅龙门洗车机）' } },
        // The choice has to be set before the loop, because `halt` reads it to decide how the
        // gantry stops. The alarm hits every running wash, not just one.
        run({ recovers }) {
          choice.recovers = recovers
          for (const order of running()) {
            halt(order, 'isAlarm')
            clock.waiting.after(SECONDS.alarm, () => settle(order))
          }
        },
      },
      ends: {
        label: '停机后这样处理订单',
        fields: { ends: { complete: '按完成结束', refund: '退款' } },
        run: ({ ends }) => void Object.assign(choice, { ends }),
      },
      settle: {
        label: '现在结束停机的订单',
        run: () =>
          running()
            .filter(({ halted }) => halted)
            .forEach(settle),
      },
    },
  })
}
