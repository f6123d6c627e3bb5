/*
 * Checks which station the partner's link names: 'null,88,99' gives 88, while an empty list,
 * another screen type or an empty coupon gives 0.
 */
import { expect, test } from 'vitest'
import { coupon as read } from '@/api/coupons'
import { settings } from '@/constants/settings'
import { linkOf } from './couponLink'

test.each([
  [{ f_screen_type: 13, f_screen_param1: 'null,88,99' }, 88],
  [{ f_screen_type: '13', f_screen_param1: '' }, 0],
  [{ f_screen_type: 1, f_screen_param1: '88' }, 0],
  [{}, 0],
])("the partner's page is opened for the station of %o", (coupon, station) => {
  expect(linkOf(read(coupon), 'shell')).toBe(`${settings.webOrigin}/shell/index.html?factoryId=${station}`)
})
