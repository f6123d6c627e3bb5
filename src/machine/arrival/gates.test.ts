/*
 * Checks which gate a driver meets at a machine and which notice a station shows. The two small
 * tests call `stationNotice` directly. The large table plays the answers of the service, runs
 * `checkGates` on them, and compares the kind of gate and the number of cancelled orders. Apart
 * from the order, a row names only what differs from an open robot station with a logged-in
 * driver.
 */
import { expect, it } from 'vitest'
import type { MaintenanceStatus } from '@/api/favourites'
import { A0Variant } from '@/running/inBay'
import { answerCalls } from '../../../tests/support/answers'
import { checkGates, stationNotice } from './gates'

/**
 * The rows of the first table change at most one field of this, so the title comes from that field
 * alone.
 */
const open: MaintenanceStatus = { factoryStatus: 2000, factoryWorkStatus: 0, deviceBusinessStatus: 2000 }

it.each<{ status: MaintenanceStatus; title?: string }>([
  { status: {}, title: undefined },
  { status: { factoryWorkStatus: 4 }, title: '非可用时段' },
  { status: { factoryWorkStatus: 9 }, title: '门店已关闭' },
  { status: { factoryWorkStatus: 3 }, title: '门店维护中' },
  { status: { factoryWorkStatus: 20 }, title: '即将开业，敬请期待' },
  { status: { factoryWorkStatus: 21 }, title: '门店异常' },
  { status: { factoryStatus: 1000 }, title: '门店异常' },
  { status: { deviceBusinessStatus: 2050 as never }, title: '门店异常' },
])('a station with $status shows $title', ({ status, title }) => {
  expect(stationNotice({ ...open, ...status }, A0Variant.robot)?.title).toBe(title)
})

it('names the self-service hours only where they hold', () => {
  // Both kinds get the notice for staffed hours, but the text for a robot leaves the hours out.
  const texts = [A0Variant.timed, A0Variant.robot].map(kind => stationNotice({ ...open, factoryWorkStatus: 4 }, kind))
  expect(texts.map(text => text?.subTitle.includes('08:00-18:00'))).toEqual([true, false])
})

/**
 * The state is text here and a number in `moving`. Another driver's running order counts as
 * abandoned only with a known state other than washing; `refused` gives no state, so that gate
 * stays closed.
 */
const standing = { code: 200, data: { workStatus: '1' } }
const refused = { code: 500, data: null }
const moving = { code: 200, data: { workStatus: 2 } }

/**
 * A number, while the driver's id in the call below is the text `7`: the two must still count as
 * the same user.
 */
const own = { userId: 7 }
const foreign = { userId: 8 }

it.each<{
  /**
   * `null` is a machine without a last order, `unread` a refused request.
   */
  order: object | null | 'unread'
  kind: string
  machine?: object
  /**
   * 0 is offline. It has an effect only at a timed bay, because `checkGates` doesn't ask for this
   * state elsewhere.
   */
  online?: number
  station?: object | null | 'none'
  variant?: A0Variant
  buying?: boolean
  guest?: boolean
  /** 2: in use. */
  use?: number | 'unread'
  /** Whether the unpaid order is cancelled, which frees its coupon. */
  gives?: boolean
}>([
  { order: null, kind: 'open' },
  { order: { orderId: 5, orderStatus: 1000, ...own }, kind: 'open', gives: true },
  { order: { orderId: 5, orderStatus: 1000, ...own }, buying: true, kind: 'open' },
  { order: { orderId: 5, orderStatus: 1000, ...foreign }, kind: 'open' },
  { order: { orderStatus: 5000, ...own }, kind: 'open' },
  { order: { orderStatus: 2001, ...own }, machine: moving, kind: 'serving' },
  { order: { orderStatus: 2000, ...own }, kind: 'starting' },
  { order: { orderStatus: 2000, ...foreign }, kind: 'open' },
  { order: { orderStatus: 2001, ...foreign }, kind: 'abandoned' },
  { order: { orderStatus: 2001, ...foreign }, machine: moving, kind: 'closed' },
  { order: { orderStatus: 2001, ...foreign }, machine: refused, kind: 'closed' },
  { order: null, online: 0, variant: A0Variant.timed, kind: 'closed' },
  // a timed bay is washed in by hand, so the machine standing still doesn't mean that the driver has left
  { order: { orderStatus: 2001, ...foreign }, variant: A0Variant.timed, kind: 'closed' },
  { order: null, use: 2, variant: A0Variant.timed, guest: true, kind: 'closed' },
  { order: null, use: 1, variant: A0Variant.timed, guest: true, kind: 'open' },
  // the order may belong to this driver, who hasn't logged in yet
  { order: { orderStatus: 2001, ...own }, variant: A0Variant.guided, guest: true, kind: 'open' },
  { order: null, station: { ...open, factoryWorkStatus: 9 }, kind: 'closed' },
  // a driver who has paid gets to the wash, even if the station closes meanwhile
  { order: { orderStatus: 2001, ...own }, online: 0, station: { ...open, factoryWorkStatus: 9 }, kind: 'serving' },
  { order: { orderStatus: 2001, ...own }, station: null, kind: 'serving' },
  // nothing is sold at a machine whose state can't be read, but some stations have no state at all
  { order: null, station: null, kind: 'unknown' },
  { order: 'unread', kind: 'unknown' },
  { order: null, use: 'unread', variant: A0Variant.timed, kind: 'unknown' },
  { order: null, station: 'none', kind: 'open' },
])('with $order, online: $online, station $station the gate is $kind', async ({ kind, gives, ...given }) => {
  // These defaults replace only undefined, so a `null` station stays null and becomes a refused
  // request below, while `none` becomes an answer without data. The first makes the gate unknown
  // unless the driver's own order is under way; the second leaves it open.
  const { order, machine = standing, online = 1, station = open, variant = A0Variant.robot, buying, guest, use } = given
  const answers: Record<string, unknown> = {
    getMaintenanceStatus: station ? { code: 200, data: station === 'none' ? null : station } : refused,
    lastOrderByDeviceNo: order === 'unread' ? refused : { code: 200, data: order },
    getDeviceInfo: use === 'unread' ? refused : { code: 200, data: { internetStatus: online, useState: use } },
    deviceRunningInfo: machine,
  }
  const calls = answerCalls({ ...answers, cancel: { code: 200 } })
  const { kind: found } = await checkGates({
    factoryDeviceId: 1,
    deviceNo: '3001',
    variant,
    userId: guest ? undefined : '7',
    // With a purchase under way, the driver's own unpaid order must not be cancelled.
    isBuying: () => !!buying,
  }).catch(() => ({ kind: 'unknown' }))
  // `unknown` is no kind of gate: it stands for a rejected `checkGates`, as when the last order
  // can't be read.
  expect(found).toBe(kind)
  // Only the row with the driver's own unpaid order and no purchase expects a cancel. In the other
  // rows a single one would fail the test.
  expect(calls.filter(({ path }) => path === 'cancel')).toHaveLength(gives ? 1 : 0)
})
