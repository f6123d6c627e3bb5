/*
 * Keeps the refuelling orders in memory and defines how they open and close. create adds a running
 * order filled with defaults, and end gives it its next status and fixes the amount charged. Three
 * past orders are entered at the start in the same way. Callers find the running order through
 * serving and a user's open order through openOf.
 */
import type { SentNewRefuelOrder, SentRefuelOrder } from '../../src/api/refuelling'
import { drivers } from '../people/drivers'
import { dateText } from '../service/dates'
import { LANE, type Lane, stationOf } from './lane'

export interface RefuelOrder extends SentRefuelOrder {
  id: string
  oilProductNum: string
  storeName: string
  userId: number
  realtimeAmount: number
  realtimeQuantity: number
}

export const Status = { refuelling: '2', deducted: '3', unpaid: '4', done: '6' } as const

/**
 * An order awaiting payment still counts as open, although the robot has finished with it.
 */
const OPEN: string[] = [Status.refuelling, Status.unpaid]
const DAY = 86_400_000

export function keepRefuelOrders(lane: Lane) {
  const orders: RefuelOrder[] = []

  function create(userId: number, wish: Partial<SentNewRefuelOrder>, begun = Date.now()) {
    const { storeName, siteContactNumber } = stationOf(lane)
    // The order of fields matters: a wish replaces the defaults above it, but not the start time
    // or the zero amounts below. Ids come from the list's length, so orders must never be removed;
    // after the three past ones, the next is 36260000004.
    const order: RefuelOrder = {
      id: `36${String(260_000_001 + orders.length)}`,
      userId,
      stationId: LANE,
      orderEnable: true,
      oilStatus: Status.refuelling,
      oilPayType: '3',
      oilType: '1',
      oilAmount: 20_000,
      oilProductNum: '95',
      oilGunNum: '6',
      coverMode: '2',
      storeName,
      siteContactNumber,
      ...wish,
      serviceStartTime: dateText(begun),
      realtimeAmount: 0,
      realtimeQuantity: 0,
      wxAppId: 'gh_refuel012345',
    }
    orders.push(order)
    return order
  }

  // realtimeAmount must be final by now, because it is copied as the amount charged.
  function end(order: RefuelOrder, oilStatus: string) {
    Object.assign(order, { oilStatus, oilActualAmount: order.realtimeAmount, orderEnable: OPEN.includes(oilStatus) })
  }

  const past: [
    days: number,
    fen: number,
    status: string,
    more?: Partial<SentNewRefuelOrder> & { invoiceUrl?: string },
  ][] = [
    [40, 30_000, Status.done, { invoiceUrl: '/halvo/halvoInvoice.html' }],
    [21, 8_640, Status.deducted, { oilPayType: '2' }],
    [6, 25_510, Status.done, { oilType: '2', coverMode: '1', oilProductNum: '92' }],
  ]
  // Each past order is created as running and ended in the same pass, so serving never finds it
  // later.
  for (const [days, fen, status, more] of past) {
    const order = create(drivers.林小满.id, { plateNumber: '浙A36K7M', ...more }, Date.now() - days * DAY)
    order.realtimeAmount = fen
    end(order, status)
  }

  return {
    orders,
    create,
    end,
    serving: () => orders.find(order => order.oilStatus === Status.refuelling),
    // Takes the newest match, or undefined when the user has nothing running or unpaid.
    openOf: (userId: number) => orders.findLast(order => order.userId === userId && order.orderEnable),
  }
}

export type RefuelOrders = ReturnType<typeof keepRefuelOrders>
