/*
 * Checks when changePlate opens the page for plates, by the number of changes a right has left.
 * Null and 1 open it, 0 shows a toast instead, and undefined does neither.
 */
import { expect, it } from 'vitest'
import type { RightsItem } from '@/api/machineInfo'
import { pages } from '@/constants/pages'
import { dialogs } from '@/platform/dialogs'
import { createPage, pageStack, topPage } from '@/platform/pageStack'
import { changePlate } from './useRightPlate'

it.each([
  { changeTimes: null, opens: true, said: undefined },
  { changeTimes: 1, opens: true, said: undefined },
  { changeTimes: 0, opens: false, said: '换绑次数已达上限' },
  { changeTimes: undefined, opens: false, said: undefined },
])('with $changeTimes changes left the plate page opens: $opens', ({ changeTimes, opens, said }) => {
  // Toast and pages live in shared stores, so what the row before left behind would otherwise
  // count for this one.
  dialogs.setState({ toast: undefined })
  pageStack.setState({ pages: [createPage(pages.main())] })
  // each right has its own address, because the same address isn't opened twice
  changePlate({ changeTimes, userEquitiesId: `right of ${changeTimes}` } as RightsItem)
  // Where no web page was opened webUrl may be undefined, and toBe(false) wouldn't accept that
  // without the fallback.
  expect(topPage()?.params.webUrl?.includes('/mycenter/autoNo/cars.html') ?? false).toBe(opens)
  expect(dialogs.getState().toast?.text).toBe(said)
})
