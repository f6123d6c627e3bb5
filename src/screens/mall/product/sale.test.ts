/*
 * Checks which step a tap on "buy" leads to and when a product can't be sold.
 */
import { expect, it } from 'vitest'
import type { IPointProduct } from '@/api/mall'
import { nextStep, notForSale } from './sale'

/**
 * A buyer with nothing in the way; each row below changes just what it names.
 */
const ready = { isSignedIn: true, needsCar: false, hasCar: false, farAway: undefined }

// The rows also fix the order of the steps: a missing car goes before the distance, and the login
// before the wait for the car.
it.each<[string, Partial<Parameters<typeof nextStep>[0]>]>([
  ['login', { isSignedIn: false, needsCar: undefined }],
  ['wait', { needsCar: undefined }],
  ['car', { needsCar: true, farAway: 70_000 }],
  ['far', { needsCar: true, hasCar: true, farAway: 70_000 }],
  ['buy', {}],
])('leads to "%s" when %o', (step, buyer) => {
  expect(nextStep({ ...ready, ...buyer })).toBe(step)
})

it('sells an offer while its time runs, and a product without an end always', () => {
  const product = { status: 1 } as IPointProduct
  const offer = { status: 1, limitEndTime: 1_777_564_800_000 } as IPointProduct
  // The second argument is the time left. It matters only for a product with an end.
  expect([notForSale(product, undefined), notForSale(offer, 1), notForSale(offer, undefined)]).toEqual([
    undefined,
    undefined,
    '特惠已结束',
  ])
  expect(notForSale({ status: 0 } as IPointProduct, undefined)).toBe('商品已下架')
})
