/*
 * Checks how groups of rights become the rows of the list. Each case puts its places into one
 * group and builds the rows twice, once as seen by driver 7 and once with no driver known.
 */
import { expect, test } from 'vitest'
import type { IEquityGroup } from '@/api/rights'
import { rowsOf } from './rightRows'

/**
 * Kind 5 is the shared one, whose places end up in one row; places of kind 2 get a row each. The
 * plate is empty unless a case sets it.
 */
const place = (id: number, equitiesId: number, more = {}) => ({ id, equitiesId, carNo: '', ...more })

test.each([
  {
    what: 'all places of a shared right in one row, friends by their phone',
    group: [
      place(1, 5, { carNo: '浙A1' }),
      place(2, 5, { mobile: '13800000002', carNo: '浙A2' }),
      place(3, 5, { mobile: '' }),
    ],
    rows: [{ ids: [1, 2, 3], holders: ['浙A1', '13800000002'], isShared: true }],
  },
  {
    what: 'a row for each right of another kind, so that each can get its plate',
    group: [place(4, 2, { carNo: '浙A4', mobile: '13800000001' }), place(5, 2)],
    rows: [
      { ids: [4], holders: ['浙A4'], isShared: false },
      { ids: [5], holders: [], isShared: false },
    ],
  },
  {
    what: 'no phone in place of a plate to a friend who was given a place',
    group: [place(6, 5, { userId: 7, mobile: '13800000006' })],
    rows: [{ ids: [6], holders: [], isShared: true }],
  },
  { what: 'nothing for a kind without rights', group: [], rows: [] },
])('shows $what', ({ group, rows }) => {
  const groups = [{ equitiesInfoVO: null, userEquitiesVOList: group }] as unknown as IEquityGroup[]
  // toMatchObject lets the cases leave out the name and the end time. In the third case the
  // place's user is driver 7, so the phone number is not shown as a holder.
  expect(rowsOf(groups, 7)).toMatchObject(rows)
  // Without a driver only the number of rows is compared, because the holders can depend on who is
  // looking.
  expect(rowsOf(groups)).toHaveLength(rows.length)
})
