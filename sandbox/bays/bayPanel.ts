/*
 * Puts the wash bays on the desk as one panel, both as data and as drawn cards with switches. One
 * summary function gathers a bay's condition, its order and its Bluetooth link, and feeds the data
 * and the cards alike. The options handed in are used in both directions: their getters fill the
 * choices on a card, and their setters carry out what the set switch sends. Nothing is cached
 * except the usual choices, so a redraw shows the condition of that moment.
 */
import type { Desk } from '../desk/desk'
import { chosenOf, drawChoice, drawDevice } from '../desk/devices'
import { html } from '../desk/html'
import { known, optionFor } from '../desk/input'
import type { SeenGuides } from './bayDeviceCalls'
import type { BayOption } from './bayOptions'
import type { BayOrders } from './bayOrders'
import { type Bay, type Bays, deviceOf } from './bays'
import type { BayBluetooth } from './bluetooth'

interface Parts {
  bays: Bays
  orders: BayOrders
  bluetooth: BayBluetooth
  guides: SeenGuides
  options: Record<string, BayOption>
}

const orderStates: Record<string, string> = { 1: '待支付', 2: '服务中', 3: '故障终止', 4: '已完成', 5: '已取消' }
const phoneStates = { on: '已打开', off: '未打开', none: '没有蓝牙', refused: '未授权' }
const works: Record<string, string> = { 0: '离线', 1: '待机', 2: '洗车中', 3: '不在原位', 4: '已暂停' }

export function addBayPanel(desk: Desk, { bays, orders, bluetooth, guides, options }: Parts) {
  const optionsFor = (bay: Bay) =>
    Object.fromEntries(
      Object.entries(options).map(([name, { label, choices, get }]) => [name, { label, choices, chosen: get(bay) }]),
    )
  // Taken while the panel is being added, before a switch can change anything, so later choices
  // can be compared with the starting ones. The keys are the bay objects themselves, so a copy of
  // a bay would not be found.
  const usual = new Map(bays.bays.map(bay => [bay, chosenOf(optionsFor(bay))]))

  const stateOf = (bay: Bay) => {
    // An order being served wins. Without one, the last order in the list for this bay is taken,
    // so a finished order stays visible.
    const order = orders.serving(bay) ?? orders.orders.findLast(one => one.bay === bay)
    // Later spreads win over earlier keys, so a chosen option replaces a device value of the same
    // name. Minutes are rounded up: 90 seconds left give 2, and 90 seconds past the end give -1.
    return {
      stationId: bay.id,
      ...deviceOf(bay),
      mode: bay.machine.state.mode?.modeName,
      orderId: order?.id,
      orderStatus: order?.status,
      minutesLeft: order && Math.ceil((order.endsAt - Date.now()) / 60_000),
      linked: bluetooth.isLinked(bay),
      ...chosenOf(optionsFor(bay)),
    }
  }

  function drawBay(bay: Bay, origin: string) {
    const { workStatus, mode = '', orderId, orderStatus = '', minutesLeft, linked } = stateOf(bay)
    return drawDevice({
      id: String(bay.id),
      address: `${origin}/pay/kestroWash.html?stationId=${bay.id}`,
      name: '自助洗车位',
      lines: [
        `${bay.storeName} ${bay.stationName} · ${works[workStatus ?? '']} ${mode}${linked ? ' · 蓝牙已连接' : ''}`,
        orderId ? `订单 ${orderId} ${orderStates[orderStatus]}，剩 ${minutesLeft} 分钟` : '还没有订单',
      ],
      action: '/sandbox/bays/set',
      values: { stationId: String(bay.id) },
      options: optionsFor(bay),
      usual: usual.get(bay) ?? {},
      first: ['driver', 'time'],
    })
  }

  desk.addPanel('bays', {
    title: '自助洗车位',
    state: () => ({ bays: bays.bays.map(stateOf), phone: bluetooth.air.phone, commands: bluetooth.received }),
    view: origin =>
      `<div class="devices">${bays.bays.map(bay => drawBay(bay, origin)).join('')}</div>` +
      drawChoice('/sandbox/bays/phone', {
        label: '手机蓝牙',
        choices: phoneStates,
        chosen: bluetooth.air.phone,
      }) +
      html`<p>蓝牙指令：${bluetooth.received.slice(0, 6).join(' · ') || '还没有'}</p>`,
    switches: {
      guides: { label: '让使用引导再次出现', run: () => guides.clear() },
      set: {
        fields: { stationId: '', option: '', value: '' },
        run({ stationId, option, value = '' }) {
          // The form sends text while the ids are numbers, hence the conversion.
          const bay = bays.bays.find(({ id }) => String(id) === stationId)
          optionFor(options, option, value).set(known(bay, stationId), value)
        },
      },
      phone: {
        fields: { value: phoneStates },
        run({ value }) {
          bluetooth.air.phone = value as 'on' | 'off' | 'none' | 'refused'
          // Leaving the state on only stops new requests from finding a bay. Streams that are
          // already open have to be ended here.
          if (value !== 'on') for (const bay of bays.bays) bluetooth.cut(bay)
        },
      },
    },
  })
}
