/*
 * Checks the order body that orderRequest builds for a wash of 15 yuan, with the amounts worked
 * out by the real priceOrder. The cases differ in who pays: coupon, right, points, money, or
 * nobody because the wash is free.
 */
import { expect, it } from 'vitest'
import type { MachineStation, RightsItem } from '@/api/machineInfo'
import type { OrderCoupon } from '@/models/orderCoupon'
import type { WashMode } from '@/models/washMode'
import { priceOrder } from './orderPrices'
import { type OrderedWash, orderRequest } from './orderRequest'

const station = { id: 101, factoryDevice: { stationNum: 9997 } } as MachineStation
const mode = { id: 505, carWashMode: '全智能洗车', carWashModeCode: 'XN000500', factoryPrice: 15 } as WashMode
/**
 * Has a ticketId and the partner's coupon only a qrCode, so the two tests of ticketPayCommand show
 * which field becomes the ticketCode.
 */
const ownCoupon = { payType: 2008, ticketId: 7, worth: { kind: 'off', yuan: 2.5 } } as OrderCoupon
const partnerCoupon = { payType: 2502, worth: { kind: 'off', yuan: 5 }, qrCode: 'Q1' } as OrderCoupon
const right = { payType: 6004, discountPrice: 15, equitiesId: 3, userEquitiesId: 70001 } as RightsItem
const pointRule = { baseNum: 20, payRate: 0.05, payStep: [20, 40] }

/**
 * `chosen` is spread last, so a test can replace the computed prices with its own, as the free
 * wash does. Without points the order is priced as if there were no member.
 */
function request({ payType = 1010, points, ...chosen }: Partial<OrderedWash> & { points?: number }) {
  const member = points ? { usePoint: true, points, pointRule } : {}
  const prices = priceOrder({ price: 15, coupon: chosen.coupon, rights: chosen.right, ...member })
  return orderRequest({ station, deviceNo: '3001', mode, item: { modeId: 560 }, prices, payType, ...chosen })
}

it('asks for the rest in money after a coupon', () => {
  expect(request({ coupon: ownCoupon })).toMatchObject({
    price: 15,
    payPrice: '12.5',
    discountPrice: '2.50',
    cashPayCommand: { price: '12.5', type: 1010 },
    ticketPayCommand: { price: 2.5, ticketCode: 7, type: 2008 },
    activityPayCommandList: [],
  })
})

it('names a partner’s coupon by its code', () => {
  expect(request({ coupon: partnerCoupon }).ticketPayCommand).toEqual({ price: 5, ticketCode: 'Q1', type: 2502 })
})

it('asks for no money when a right pays everything', () => {
  // With a total of 0 moneyPayment adds no command at all, so the key is missing and reads as
  // undefined.
  const { cashPayCommand, activityPayCommandList, payPrice } = request({ right })
  expect([cashPayCommand, payPrice]).toEqual([undefined, '0'])
  expect(activityPayCommandList).toEqual([{ price: 15, type: 6004, tradeNo: 3, payNo: 70001 }])
})

it('says so when there was nothing to pay from the start', () => {
  // The extra entry appears because the full price is 0. In the test above the price stays 15 and
  // only the total is 0, so there is no such entry.
  const free = request({ prices: priceOrder({ price: 0 }) })
  expect(free).toMatchObject({ price: 0, payPrice: '0', discountPrice: '0.00' })
  expect(free.activityPayCommandList).toEqual([{ price: 0, type: 6002, payContent: '0元订单' }])
})

it('takes points first and the rest from the account', () => {
  // 50 points make 40 in whole blocks, and the step of 40 fits: 40 * 0.05 = 2 yuan, which leaves
  // 13. Pay type 9005 puts the rest into cardPayCommand instead of cashPayCommand.
  expect(request({ payType: 9005, points: 50, pointsOf: 7 })).toMatchObject({
    payPrice: '13',
    discountPrice: '2.00',
    cardPayCommand: { price: '13', type: 9005 },
    pointPayCommand: { price: 2, point: 40, type: 3006, userId: 7 },
  })
})
