/*
 * Checks orderRequest on a wash that costs 15, with the amounts worked out by the real priceOrder
 * rather than written by hand. The request helper puts one chosen discount through both functions,
 * as they run when a wash is bought. The cases then look at how the price is split between the
 * coupon, the right and money.
 */
import { expect, it } from 'vitest'
import type { MachineStation, RightsItem } from '@/api/machineInfo'
import type { OrderCoupon } from '@/models/orderCoupon'
import type { RootState } from '@/models/storeTypes'
import { priceOrder } from '@/wash/orderPrices'
import { orderRequest } from './orderRequest'

const station = { id: 101, factoryDevice: { stationNum: 9997 } } as MachineStation
const base = {
  currentModel: { id: 505, carWashMode: '全智能洗车', carWashModeCode: 'XN000500', factoryPrice: 15, a0Price: 1.5 },
}
/**
 * Takes 2.5 off the 15, so 12.5 is due: payPrice reads '12.5', while discountPrice keeps two
 * decimals as '2.50'.
 */
const ownCoupon = { payType: 2008, ticketId: 7, dpromotionMode: '20', ticketSetParam1: 2.5 } as OrderCoupon
const partnerCoupon = { payType: 2502, thirdTicketType: 1, money: 5, qrCode: 'Q1' } as OrderCoupon
const right = { payType: 6004, discountPrice: 15, equitiesId: 3, userEquitiesId: 70001 } as RightsItem

function request(chosen: { currentCoupon?: OrderCoupon; rights?: RightsItem }) {
  // The cast is enough because orderRequest reads just currentModel, currentCoupon and rights from
  // the model.
  const choices = { ...base, ...chosen } as unknown as RootState['autowashModel']
  const { currentCoupon: coupon, rights } = chosen
  // Prices must come from the same coupon and right as the choices, or a payment command would
  // carry the amount of another discount. With 0 points, usePoint takes nothing off.
  const prices = priceOrder({ price: 15, coupon, rights, rightsType: rights?.payType, usePoint: true, points: 0 })
  return orderRequest(choices, prices, {
    station,
    deviceNo: '3001',
    plate: '浙A12345',
    item: { modeId: 560 },
    payType: 1010,
  })
}

it('asks for the rest in money after a coupon', () => {
  expect(request({ currentCoupon: ownCoupon })).toMatchObject({
    price: 15,
    payPrice: '12.5',
    discountPrice: '2.50',
    cashPayCommand: { price: '12.5', type: 1010 },
    ticketPayCommand: { price: 2.5, ticketCode: 7, type: 2008 },
    activityPayCommandList: [],
  })
})

it('names a partner’s coupon by its code', () => {
  expect(request({ currentCoupon: partnerCoupon }).ticketPayCommand).toEqual({ price: 5, ticketCode: 'Q1', type: 2502 })
})

it('asks for no money when a right pays everything', () => {
  const { cashPayCommand, activityPayCommandList, payPrice } = request({ rights: right })
  // The right covers all 15, so nothing is due and the cash command is left out instead of asking
  // for 0.
  expect([cashPayCommand, payPrice]).toEqual([undefined, '0'])
  expect(activityPayCommandList).toEqual([{ price: 15, type: 6004, tradeNo: 3, payNo: 70001 }])
})
