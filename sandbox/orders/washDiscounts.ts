/*
 * Offers a driver's coupons and settles the discounts of a wash order. `check` refuses a request
 * whose parts don't hold or don't add up to the price; `move` then takes the coupon, points,
 * balance and rights, or gives them back when called with `return`. `move` does no checking
 * itself, so a spend needs a `check` before it. Amounts are compared in whole cents.
 */
import type { Hono } from 'hono'
import type { SentPointPayBase } from '../../src/api/member'
import type { CreateWashOrderRequest } from '../../src/api/washOrders'
import { enum_micro_pay } from '../../src/constants/payment'
import { enum_wash_model } from '../../src/constants/products'
import { chinaTime } from '../../src/utils/dates'
import type { BankRight } from '../coupons/bankRight'
import type { Rights } from '../coupons/rights'
import { type Ticket, takesCoupon } from '../coupons/ticket'
import type { GantryPartners } from '../machines/gantryPartners'
import type { Machine, Machines } from '../machines/machines'
import type { Plates } from '../machines/plates'
import type { User, Users } from '../people/users'
import { answer, Refusal } from '../service/envelope'
import type { Station } from '../stations/stations'
import type { StorePartner } from '../stations/storePartner'

interface Parts {
  users: Users
  machines: Machines
  rights: Rights
  couponsOf: (userId: number) => Ticket[]
  store: StorePartner
  pointsOf: (userId: number) => { current: number; accumulated: number }
  bank: BankRight
  partners: GantryPartners
  plates: Plates
}

const UNUSED = 0
const USED = 1
/**
 * A value of `useType`, whereas the two above are values of `ticketStatus`.
 */
const OFFLINE = 2
/**
 * `payRate` is the worth of one point in yuan, so 200 points cover 10 yuan.
 */
const POINT_RULE: SentPointPayBase = { baseNum: 20, payRate: 0.05, payStep: '20,40,100,200' }

/**
 * Takes numbers and text alike, and a missing amount is 0. Rounding is needed because 0.29 * 100
 * gives 28.999999999999996.
 */
const cents = (yuan: unknown) => Math.round(Number(yuan ?? 0) * 100)

function worth(
  { ticketType, ticketParam1, ticketParam2, thirdTicketType, money, discountType }: Ticket,
  price: number,
) {
  const [first, second] = [Number(ticketParam1), Number(ticketParam2)]
  // For a third-party ticket of type 2, and for ticket type 50, the value is what remains to be
  // paid: with a price of 25 and a value of 9.9 the ticket is worth 15.1. Type 30 takes off a
  // share of the price, and an unknown type is worth 0.
  const off = thirdTicketType
    ? discountType === 2
      ? price - Number(money)
      : Number(money)
    : ({ 10: second, 20: first, 30: price * first, 40: price, 50: price - first }[Number(ticketType)] ?? 0)
  // A coupon never raises the price and never covers more than it.
  return Math.min(price, Math.max(0, off))
}

/**
 * Written as negations on purpose of the edge case: a time that comes out as NaN makes its
 * comparison false, so the coupon has no limit on that side.
 */
const inTime = ({ takeEffectTime, invalidTime }: Ticket) =>
  !(chinaTime(takeEffectTime) > Date.now()) && !(chinaTime(invalidTime) < Date.now())

const fits = (coupon: Ticket, station: Station) => inTime(coupon) && takesCoupon(station, coupon)

/**
 * An empty list allows every mode, and so does a list that contains `MODEL_NORMAL`.
 */
const pays = ({ washModelList = [] }: Ticket, mode: string) =>
  washModelList.length === 0 || washModelList.some(code => code === mode || code === enum_wash_model.MODEL_NORMAL)

/**
 * Compared as text, because the code may arrive as a number or a string.
 */
const codeOf = ({ qrCode, ticketId }: Ticket) => String(qrCode ?? ticketId)

export function addWashDiscounts(app: Hono, parts: Parts) {
  const { users, machines, rights, couponsOf, pointsOf, store, bank, partners, plates } = parts

  app.get('/ticket/app/getAllUsableTicket', context => {
    // The station is found through its machines, so one without any machine gets an empty list.
    const station = machines.machines.find(one => String(one.station.id) === context.req.query('factoryId'))?.station
    // Coupons that don't fit the station stay in the list and are sent with `usableStatus` 0.
    const unused = couponsOf(users.current(context).id).filter(
      coupon => coupon.ticketStatus === UNUSED && !coupon.thirdTicketType && coupon.useType !== OFFLINE,
    )
    if (!station) return answer(context, [])
    // this service sends its codes as text
    const own = {
      payType: String(enum_micro_pay.TICKET_PAY),
      typeName: '洗车券',
      coupon: unused.map(coupon => ({ ...coupon, usableStatus: fits(coupon, station) ? '1' : '0' })),
    }
    const { id } = users.current(context)
    const others = [...store.offer(id, station.id), ...partners.offer(id, station.id)]
    return answer(context, [...(unused.length ? [own] : []), ...others])
  })
  app.get('/point/pointLevel/pointUsageRules', context => answer(context, POINT_RULE))

  function check(user: User, machine: Machine, request: CreateWashOrderRequest) {
    // the fuel company checks its points itself
    if (request.pointPayCommand?.type === enum_micro_pay.YJ_POINT) return
    const price = Number(request.price)
    const { ticketPayCommand: ticket, pointPayCommand: points, cardPayCommand: card, cashPayCommand: cash } = request
    // Collects in cents everything that is paid other than by points. For a price of 25, cash of
    // 20 and a ticket of 5 bring it to 2500.
    let paid = cents(cash?.price) + cents(card?.price)
    // `payPrice` covers cash and card alone, so this has to be compared before rights and tickets
    // are added.
    if (paid !== cents(request.payPrice)) throw new Refusal('支付金额有误，请重新下单')
    if (cents(card?.price) > cents(user.account.restAmount)) throw new Refusal('账户余额不足')
    for (const right of request.activityPayCommandList) {
      if (right.payNo) {
        // `share` is the part of the price that the right may take off: 0.2 of 25 yuan allows 5.
        // Without a plate in the request, the car standing at the machine counts.
        const { share } = rights.usable(user.id, right.payNo, machine, request.carNo ?? plates.carAt(machine).plate)
        if (cents(right.price) > cents(price * share)) throw new Refusal('权益抵扣金额有误，请重新下单')
      }
      paid += cents(right.price)
    }
    if (ticket?.type === enum_micro_pay.PAY_CCB_COUPON) {
      if (!bank.pays(user.id, ticket.ticketCode)) throw new Refusal('建行洗车权益校验未通过')
      paid += cents(ticket.price)
    } else if (ticket) {
      const coupon = couponOf(user.id, ticket.ticketCode)
      // An unknown code is refused here too, since the status of undefined isn't `UNUSED`.
      if (coupon?.ticketStatus !== UNUSED || !fits(coupon, machine.station) || !pays(coupon, request.mode))
        throw new Refusal('优惠券不可用，请重新选择')
      // The request may claim less than the coupon is worth, but not more.
      if (cents(ticket.price) > cents(worth(coupon, price))) throw new Refusal('优惠券金额有误，请重新下单')
      paid += cents(ticket.price)
    }
    const rest = cents(price) - paid
    if (points) {
      if (points.point > pointsOf(user.id).current) throw new Refusal('积分不足')
      if (cents(points.price) > cents(points.point * Number(POINT_RULE.payRate))) throw new Refusal('积分抵扣金额有误')
    }
    // the last points may be worth more than is left to pay
    const addsUp = points ? rest > 0 && cents(points.price) >= rest : rest === 0
    if (!addsUp) throw new Refusal('订单金额有误，请重新下单')
  }

  const couponOf = (userId: number, code: unknown) =>
    [...couponsOf(userId), ...store.couponsOf(userId)].find(coupon => codeOf(coupon) === String(code))

  function move(user: User, request: CreateWashOrderRequest, direction: 'spend' | 'return') {
    // Points, balance and rights all move by this sign, so a return is the exact reverse of the
    // spend for the same request.
    const sign = direction === 'spend' ? -1 : 1
    const { ticketPayCommand: ticket, pointPayCommand: points, cardPayCommand: card } = request
    const coupon = ticket && couponOf(user.id, ticket.ticketCode)
    if (ticket?.type === enum_micro_pay.PAY_CCB_COUPON && direction === 'spend') bank.spend(user.id)
    if (coupon) coupon.ticketStatus = direction === 'spend' ? USED : UNUSED
    if (points && points.type !== enum_micro_pay.YJ_POINT) pointsOf(user.id).current += sign * points.point
    if (card) {
      // Goes through cents so that repeated washes and refunds don't gather rounding errors: 50
      // less 19.9 gives 30.1.
      const restAmount = (cents(user.account.restAmount) + sign * cents(card.price)) / 100
      user.account = { ...user.account, restAmount, realRestAmount: restAmount }
    }
    for (const { payNo } of request.activityPayCommandList) {
      const right = rights.rightsOf(user.id).find(({ id }) => String(id) === String(payNo))
      if (right) right.washes += sign
    }
  }

  return { check, move }
}

export type WashDiscounts = ReturnType<typeof addWashDiscounts>
