/*
 * Checks prices, steps of minutes and the refusal to sell without a price, using a faked answer of
 * the goods list.
 */
import { expect, it } from 'vitest'
import { answerCalls } from '../../../../tests/support/answers'
import { loadBayTime, priceOf, stepMinutes, washFor } from './bayGoods'

/**
 * The texts mimic the raw answer; the numbers expected below show that they are converted on the
 * way.
 */
const sold = { id: 1, factoryPrice: '3', carWashUnitTime: '10', washSetDefaultTime: 15, washTimeMaxLimit: '48' }
const sell = (goodsSkuVOs: object[] | null) => answerCalls({ listToC: { code: 200, data: { goodsSkuVOs } } })

it('charges half a unit with half of its price', async () => {
  sell([sold])
  const time = await loadBayTime('3101')
  // 15 minutes are 1.5 units of 10, at 3 each.
  expect(priceOf(time, 15)).toBe(4.5)
  expect(washFor(time, 25)).toMatchObject({ factoryPrice: 7.5, a0Price: 3, washSetDefaultTime: 25 })
})

it.each([
  { minutes: 10, direction: -1, next: '最少选择10分钟' },
  { minutes: 12, direction: -1, next: 10 },
  { minutes: 15, direction: 1, next: 20 },
  { minutes: 45, direction: 1, next: 48 },
  { minutes: 48, direction: 1, next: '最多选择48分钟' },
] as const)('a step of $direction from $minutes minutes gives $next', ({ minutes, direction, next }) => {
  // From 12, one step down would give 7 and is raised to 10; from 45, one up would give 50 and is
  // cut to 48. A text comes back when the limit leaves the minutes unchanged.
  expect(stepMinutes({ most: 48 }, minutes, direction)).toBe(next)
})

it.each([{ goods: null }, { goods: [{ ...sold, factoryPrice: '' }] }, { goods: [{ ...sold, carWashUnitTime: 0 }] }])(
  'sells nothing without a price: $goods',
  async ({ goods }) => {
    sell(goods)
    await expect(loadBayTime('3101')).rejects.toThrow('no price')
  },
)
