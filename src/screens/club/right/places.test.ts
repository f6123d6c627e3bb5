/*
 * Checks what each place of a right shows as its holder and which place can be given away. Each
 * case runs both functions on the same slots, with user 7 as the driver who looks.
 */
import { expect, test } from 'vitest'
import type { IUserEquity } from '@/api/rights'
import { placesOf, placeToGive } from './places'

/**
 * The owner is a string here and a number in the other slots, so the first case also needs '7' and
 * 7 to count as the same id.
 */
const own = { id: 1, userId: 7, ownerUserId: '7', carNo: '浙A1' }
const friends = { id: 2, userId: 8, ownerUserId: 7, carNo: '浙A2', mobile: '13800000002' }
const free = { id: 3, userId: null, ownerUserId: 7, carNo: '' }

test.each([
  {
    what: 'a car, a friend and a free place',
    slots: [own, friends, free],
    holders: ['浙A1', '13800000002', undefined],
    give: 3,
  },
  { what: 'a friend their own plate', slots: [friends], holders: ['浙A2'], give: undefined },
  { what: 'no free place', slots: [own, friends], holders: ['浙A1', '13800000002'], give: undefined },
  { what: 'one place without a car', slots: [{ ...own, carNo: '' }], holders: [undefined], give: undefined },
  { what: 'a place that was a gift', slots: [{ ...free, ownerUserId: 9 }], holders: [undefined], give: undefined },
])('tells $what', ({ slots, holders, give }) => {
  // The slots carry only some fields of the real type, hence the cast through unknown.
  const rights = slots as unknown as IUserEquity[]
  expect(placesOf(rights).map(({ holder }) => holder)).toEqual(holders)
  expect(placeToGive(rights, 7)).toBe(give)
})
