/*
 * Checks what an order tells the service about its price with an offer, with partner points and
 * with nothing left to pay. The helper takes the whole path each time: offerPrice picks the price,
 * priceOrder takes the coupon off, and machineOrderRequest builds the request.
 */
import { expect, it } from 'vitest'
import { priceOrder } from '@/buying/discounts/orderPrices'
import type { OrderCoupon } from '@/models/orderCoupon'
import type { WashMode } from '@/models/washMode'
import { machineOrderRequest, offerPrice } from './machineOrder'

const station = { id: 105 }
const mode = { id: 333, carWashMode: '精洗', carWashModeCode: 'XN000202', factoryPrice: 15 } as WashMode

function order(more: Partial<WashMode>, payType: number, coupon?: OrderCoupon) {
  const wash = { ...mode, ...more }
  const prices = priceOrder({ price: offerPrice(wash), coupon })
  return machineOrderRequest({ station, deviceNo: '3401', mode: wash, prices, payType, coupon, userId: 7 })
}

it('sends the full price with the offer that lowers it', () => {
  // An offer of 12 on a price of 15 leaves a difference of 3, which appears both as the discount
  // and as an activity. Only the 12 are paid in cash.
  expect(order({ specPrice: 12 }, 1020)).toMatchObject({
    price: 15,
    payPrice: '12',
    discountPrice: '3.00',
    activityPayCommandList: [{ price: '3.00', type: 6001 }],
    cashPayCommand: { price: '12', type: 1020 },
  })
})

it('takes nothing but points from who pays with them', () => {
  // The coupon takes 3 off 15, so the point command carries a price of 12 while payPrice is 0. The
  // ticket itself isn't sent.
  const coupon = { payType: 2008, ticketId: 5, worth: { kind: 'off', yuan: 3 } } as OrderCoupon
  const request = order({}, 3501, coupon)
  expect(request.pointPayCommand).toEqual({ point: 200, price: '12', type: 3501, userId: 7 })
  expect(request).toMatchObject({ payPrice: 0, activityPayCommandList: [] })
  expect([request.cashPayCommand, request.cardPayCommand, request.ticketPayCommand]).toEqual([
    undefined,
    undefined,
    undefined,
  ])
})

it('names the offer alone when it pays everything', () => {
  // A specPrice of 0 is a price and not a missing one. The whole 15 becomes the offer, and no cash
  // command is left.
  const request = order({ specPrice: 0 }, 1020)
  expect(request).toMatchObject({ price: 15, activityPayCommandList: [{ price: '15.00', type: 6001 }] })
  expect(request.cashPayCommand).toBeUndefined()
})
