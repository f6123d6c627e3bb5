/*
 * Carries one order at a time through the robot's steps, driven by the clock. start creates the
 * order and sets step 1; the tick counts down timed steps, pumps during the third and ends the
 * order on reaching the sixth. Progress and fuel figures are reported through the lane, which can
 * also hold the robot up with a problem message. The work object is shared with callers, who read
 * the step or set it to 0 to halt.
 */
import type { SentNewRefuelOrder } from '../../src/api/refuelling'
import type { Clock } from '../service/clock'
import { Device, type Lane, prices } from './lane'
import { type RefuelOrder, type RefuelOrders, Status } from './refuelOrders'

/** In seconds. The third step lasts until the pump stops. */
const STEPS: Record<number, number> = { 1: 8, 2: 8, 4: 6, 5: 6 }
const PUMPING = 3
const DONE = 6
const LITRES_PER_SECOND = 0.9
/**
 * In thousandths of a litre, like realtimeQuantity.
 */
const FULL_TANK = 42_000

export function createRobot(clock: Clock, lane: Lane, orders: RefuelOrders) {
  const work = { step: 0, left: 0 }
  let untold = 0

  function turnTo(step: number) {
    // The pumping step has no entry in STEPS and gets 0, since pump decides when it is over.
    Object.assign(work, { step, left: STEPS[step] ?? 0 })
    lane.report('progress', String(step))
  }

  function pump(order: RefuelOrder, seconds: number) {
    const price = prices[order.oilProductNum]
    const wanted = order.oilType === '1' && Number(order.oilAmount)
    // For 20000 fen at 793 a litre the limit is about 25220.7, so pumping stops at 25221 and the
    // amount rounds back to 20000. Without a usable amount, or with another oilType, the full tank
    // is the limit.
    const most = wanted ? (wanted / price) * 1000 : FULL_TANK
    order.realtimeQuantity = Math.round(Math.min(most, order.realtimeQuantity + seconds * LITRES_PER_SECOND * 1000))
    order.realtimeAmount = Math.round((order.realtimeQuantity * price) / 1000)
    // The limit is rounded like the quantity; otherwise one rounded down could never reach it.
    const isFull = order.realtimeQuantity >= Math.round(most)
    untold += seconds
    // Reports about once a second however short the ticks are, and also at the end, so the final
    // figures are not lost.
    if (untold >= 1 || isFull) {
      const { realtimeAmount, realtimeQuantity } = order
      lane.report('realtimeOilData', JSON.stringify({ realtimeAmount: String(realtimeAmount), realtimeQuantity }))
      untold = 0
    }
    return isFull
  }

  function leave() {
    lane.change({ deviceStatus: Device.idle, oilCardStatus: '0' })
    lane.leaveSoon()
  }

  clock.washing.each(seconds => {
    const order = orders.serving()
    // the robot waits while the lane reports a problem
    if (!order || !work.step || lane.state.message) return
    work.left -= seconds
    // While pumping, this condition is also what makes the fuel flow, once per tick.
    if (work.step === PUMPING ? !pump(order, seconds) : work.left > 0) return
    const next = work.step + 1
    // Ends the order before step 6 is reported. From then on serving no longer finds it, so the
    // tick rests though step stays 6.
    if (next === DONE) orders.end(order, order.oilPayType === '2' ? Status.done : Status.unpaid)
    turnTo(next)
    if (next === DONE) leave()
  })

  return {
    work,
    start(userId: number, wish: Partial<SentNewRefuelOrder>) {
      const order = orders.create(userId, wish)
      // Cancels the departure left over from an earlier order, which would otherwise take the car
      // away during this one.
      lane.stay()
      lane.change({ deviceStatus: Device.serving })
      turnTo(1)
      return order
    },
    /** The fuel that has flown is charged without asking the driver. */
    stop() {
      const order = orders.serving()
      if (!order) return
      // Clears a reported problem, which would otherwise keep the next order waiting.
      lane.say('0')
      orders.end(order, Status.deducted)
      leave()
    },
  }
}

export type Robot = ReturnType<typeof createRobot>
