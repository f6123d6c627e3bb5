import { drawChoice, drawCode } from '../desk/choices'
import type { Desk } from '../desk/desk'
import { html } from '../desk/html'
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

const works: Record<string, string> = { 0: '离线', 1: '待机', 2: '洗车中', 3: '不在原位', 4: '已暂停' }

/** The bays with their codes to scan from the screen, and everything that can go wrong there. */
export function addBayPanel(desk: Desk, { bays, orders, bluetooth, guides, options }: Parts) {
  const stateOf = (bay: Bay) => {
    const order = orders.serving(bay) ?? orders.orders.findLast(one => one.bay === bay)
    return {
      stationId: bay.id,
      ...deviceOf(bay),
      mode: bay.machine.state.mode?.modeName,
      orderId: order?.id,
      orderStatus: order?.status,
      minutesLeft: order && Math.ceil((order.endsAt - Date.now()) / 60_000),
      linked: bluetooth.isLinked(bay),
      ...Object.fromEntries(Object.entries(options).map(([name, { get }]) => [name, get(bay)])),
    }
  }

  function drawBay(bay: Bay, origin: string) {
    const { workStatus, mode = '', orderId, orderStatus, minutesLeft, linked } = stateOf(bay)
    const order = orderId ? `订单 ${orderId} 状态 ${orderStatus} 剩 ${minutesLeft} 分钟` : '还没有订单'
    const texts = html`<h3>${bay.id} 自助洗车位</h3><p>${bay.storeName} ${bay.stationName} · ${works[workStatus]} ${mode}${linked ? ' · 蓝牙已连接' : ''}<br>${order}</p>`
    const rows = Object.entries(options).map(([option, { label, choices, get }]) =>
      drawChoice('/sandbox/bays/set', {
        label,
        choices,
        chosen: get(bay),
        values: { stationId: String(bay.id), option },
      }),
    )
    return `<article>${drawCode(`${origin}/pay/kestroWash.html?stationId=${bay.id}`)}<div>${texts}${rows.join('')}</div></article>`
  }

  desk.addPanel('bays', {
    title: '自助洗车位',
    state: () => ({ bays: bays.bays.map(stateOf), phone: bluetooth.air.phone, commands: bluetooth.received }),
    view: origin =>
      `<div class="machines">${bays.bays.map(bay => drawBay(bay, origin)).join('')}</div><div class="machines">${drawChoice(
        '/sandbox/bays/phone',
        {
          label: '手机蓝牙',
          choices: { on: '已打开', off: '未打开', none: '没有蓝牙', refused: '未授权' },
          chosen: bluetooth.air.phone,
          values: {},
        },
      )}</div>${html`<p>蓝牙指令：${bluetooth.received.slice(0, 6).join(' · ') || '—'}</p>`}`,
    switches: {
      guides: { label: '让使用引导再次出现', run: () => guides.clear() },
      set: {
        run({ stationId, option, value }) {
          options[option]?.set(bays.find(stationId), String(value))
        },
      },
      phone: {
        run({ value }) {
          bluetooth.air.phone = value as 'on' | 'off' | 'none' | 'refused'
          if (value !== 'on') for (const bay of bays.bays) bluetooth.cut(bay)
        },
      },
    },
  })
}
