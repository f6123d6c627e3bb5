/*
 * Checks how a machine or an order is matched to one of the three kinds of bay, and which page
 * address follows from that kind.
 */
import { expect, it } from 'vitest'
import type { MachineStation } from '@/api/machineInfo'
import { inBayServiceAddress, inBayVariant } from './inBay'

// The first row shows that the attribute outranks the station number: 9998 alone would give kind
// 2.
it.each([
  { attribute: true, stationNum: 9998, variant: 3 },
  { attribute: false, stationNum: 9999, variant: 1 },
  { attribute: false, stationNum: 9998, variant: 2 },
  { attribute: false, stationNum: 12, variant: undefined },
])('a machine with attribute $attribute and station number $stationNum is of kind $variant', expected => {
  const { attribute, stationNum, variant } = expected
  const station = { factoryBusinessA0: { factoryAttributeCode_16: attribute }, factoryDevice: { stationNum } }
  expect(inBayVariant(station as unknown as MachineStation)).toBe(variant)
})

// In the first row `modeId` wins over station number 9999, and only there does the address carry a
// mode.
it.each([
  { item: { modeId: 12, stationNum: 9999 }, address: 'washA0Serve3/index?orderId=7&deviceNo=3001&modeId=12' },
  { item: { stationNum: 9998 }, address: 'washA0Serve2/index?orderId=7&deviceNo=3001' },
  { item: { stationNum: 9999 }, address: 'washA0Serve/index?orderId=7&deviceNo=3001' },
])('an order for $item is followed on $address', ({ item, address }) => {
  const order = { orderId: 7, orderContent: item }
  expect(inBayServiceAddress(order, '3001')).toBe(`/subPackageAutowash/pages/${address}`)
})

it('leads no order of another machine, and none without content, to a service screen', () => {
  // A `skuId` alone says nothing of the kind: without a mode the station number falls back to 0,
  // which has no entry.
  expect(inBayServiceAddress({ orderId: 7, orderContent: { skuId: '333' } }, '3001')).toBeUndefined()
  expect(inBayServiceAddress({ orderId: 7 }, '3001')).toBeUndefined()
})
