/*
 * Checks when a driver is asked to bind a plate to a right. One search serves members of a
 * merchant, the other runs before payment, and both must stay silent when there is no need to ask.
 */
import { expect, it } from 'vitest'
import type { RightsItem } from '@/api/machineInfo'
import { memberRightToBind, plateRightToBind } from './boundRights'

/**
 * The id is filled in by default because plateRightToBind passes over a right without one.
 */
const right = (fields: Partial<RightsItem>) => ({ userEquitiesId: 1, ...fields }) as RightsItem
/**
 * The number 5 is above 3 and makes this a member's right; the 3 below makes a plate right.
 */
const member = right({ equitiesId: 5, disableUsedCode: 'UN_SEND_OR_UNBOUND' })
const monthly = right({ equitiesId: 3, disableUsedCode: 'UNBOUND_CAR_NO' })

it('invites a merchant’s member to bind the plate only when nothing else can be used', () => {
  expect(memberRightToBind([monthly, member], '浙A12345')).toBe(member)
  expect(memberRightToBind([member, right({ isUseful: true })], '浙A12345')).toBeUndefined()
  expect(memberRightToBind([member], '')).toBeUndefined()
})

// Each case after the first fails a single condition: a plate is already there, the uses are
// spent, or the number is 5 instead of 3.
it.each([
  { case: 'an unbound one', offered: [monthly], found: true },
  { case: 'a bound one', offered: [right({ equitiesId: 3, carNo: '浙A12345' })], found: false },
  { case: 'one that is used up', offered: [{ ...monthly, disableUsedCode: 'USE_TIMES_LIMIT' as const }], found: false },
  { case: 'one of another kind', offered: [member], found: false },
])('before money is taken, a plate right is to be bound when there is $case: $found', ({ offered, found }) => {
  expect(!!plateRightToBind(offered, '浙A12345')).toBe(found)
})

it('asks for no plate when a right already pays', () => {
  // The same right is found in the first case above; only the `payType` of the chosen right stops
  // the search here.
  expect(plateRightToBind([monthly], '浙A12345', right({ payType: 6004 }))).toBeUndefined()
})
