/*
 * Checks the rules for choices and amounts as plain functions, without rendering anything. The
 * cases start from a lane and a car that allow everything, and change the part under test.
 */
import { expect, it } from 'vitest'
import type { IRefuelHabit } from '@/api/refuelVehicles'
import type { CarFit } from '@/constants/refuelling'
import { amountOf, type Conditions, missingOf, readYuan, settle, type Wishes } from './wishes'

/**
 * A case that leaves out the car gets '3', the fit for which the cover of last time counts.
 */
const conditions = (parts: Partial<Conditions['lane']> = {}, carAdaptationType: CarFit = '3'): Conditions => ({
  lane: { oilPayTypeList: ['2', '3'], semiAutomaticSwitch: '1', adaptiveStatus: '1', ...parts },
  vehicle: { carAdaptationType },
  grades: ['92', '95'],
})
/**
 * 150.5 is none of the fixed amounts, so it has to come back as 'other' with the number as text.
 */
const habit: IRefuelHabit = { oilPayType: '2', oilProductNum: '92', coverMode: '1', oilType: '1', oilAmount: 150.5 }

it('does as last time, but never over what the driver has tapped', () => {
  expect(settle({}, conditions(), habit)).toEqual({
    cover: '1',
    pay: '2',
    grade: '92',
    amount: 'other',
    custom: '150.5',
  })
  const tapped: Wishes = { cover: '2', pay: '3', grade: '95', amount: 200 }
  expect(settle(tapped, conditions(), habit)).toMatchObject(tapped)
  // An empty grade is a choice taken back, so the 92 of the habit mustn't return.
  expect(settle({ grade: '' }, conditions(), habit).grade).toBe('')
})

interface Given {
  lane?: Conditions['lane']
  car?: CarFit
  tapped?: Wishes
  habit?: IRefuelHabit
}

// holds names just the fields that matter to a case, since toMatchObject ignores the others.
it.each<{ of: string; given: Given; holds: Wishes }>([
  { of: 'a grade that the lane no longer has', given: { habit: { oilProductNum: '98' } }, holds: { grade: '' } },
  { of: 'no habits', given: {}, holds: { pay: '3', cover: '2' } },
  {
    of: 'a lane that takes cards only',
    given: { lane: { oilPayTypeList: ['2'] }, tapped: { pay: '3' } },
    holds: { pay: '2' },
  },
  {
    of: 'an hour without the robot',
    given: { lane: { semiAutomaticSwitch: '2' }, tapped: { cover: '2' } },
    holds: { cover: '1' },
  },
  { of: 'a car whose cover the robot can’t open', given: { car: '2', tapped: { cover: '2' } }, holds: { cover: '1' } },
])('keeps to what is possible: $of', ({ given, holds }) => {
  const { lane, car, tapped = {}, habit = {} } = given
  expect(settle(tapped, conditions(lane, car), habit)).toMatchObject(holds)
})

it('sends the amount that is on the screen', () => {
  expect(amountOf({ amount: 'other', custom: '19.99' })).toEqual({ oilType: '1', oilAmount: 19.99 })
  // The 50 is left over from an earlier entry and mustn't win over the tapped 200.
  expect(amountOf({ amount: 200, custom: '50' })).toEqual({ oilType: '1', oilAmount: 200 })
  const full = settle({}, conditions(), { oilType: '2' })
  expect(amountOf(full)).toEqual(amountOf({ amount: 'full' }))
  // The empty text becomes 0 and 5 is under the least, while 1001 is over the most.
  for (const custom of ['', '5', '1001']) expect(amountOf({ amount: 'other', custom })).toBeUndefined()
})

it('asks for what is missing; a card’s amount is entered at the pump', () => {
  // The grade is asked for first, though an amount is already there.
  expect(missingOf({ pay: '3', amount: 100 })).toBe('请先选择油品号')
  expect(missingOf({ pay: '3', grade: '92', amount: 'other' })).toBe('请先选择加油金额')
  expect(missingOf({ pay: '2', grade: '92' })).toBeUndefined()
})

it('reads yuan to the cent and up to the most', () => {
  // The third decimal is cut off, not rounded.
  expect(readYuan('12.345').yuan).toBe('12.34')
  expect(readYuan('1500')).toEqual({ yuan: '1000', isTooMuch: true })
})
