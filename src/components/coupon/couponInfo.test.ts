/*
 * Checks the texts and states that a coupon card shows, from the raw fields of a service to the
 * final words. Each case goes through `read` first, so the tests cover the normalising of the
 * coupon together with the display helpers. The clock is frozen, since the warning about an ending
 * coupon depends on the present time.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type Coupon, coupon as read, type SentCoupon } from '@/api/coupons'
import { chinaTime, getDateFormat } from '@/utils/dates'
import { genarateCouponInfo } from './couponInfo'
import { isChosen, isUnusable, reasonOf } from './couponState'

// The cases below count from noon on 1 May 2026, China time.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-05-01T12:00+08:00') }))
afterEach(() => void vi.useRealTimers())

/**
 * The least that makes `read` treat a coupon as a partner's; cases spread it and add their own
 * fields.
 */
const partner: SentCoupon = { thirdTicketType: 1, usableStatus: 1 }

// Types and amounts come both as numbers and as text. A share is the part taken off: 0.3 gives 10
// × (1 − 0.3) = 7折, and 0.15 gives 8.5折. A price of 0 reads as one free wash, not as 0元.
it.each<[SentCoupon, string]>([
  [{ ticketType: '10', ticketParam1: 30, ticketParam2: 5 }, '5元立减'],
  [{ ticketType: 20, ticketParam1: '8.8' }, '8.8元立减'],
  [{ ticketType: '30', ticketParam1: 0.3 }, '7折'],
  [{ ticketType: '30', ticketParam1: '0.15' }, '8.5折'],
  [{ ticketType: '50', ticketParam1: 9.9 }, '9.9元用券价'],
  [{ ticketType: '50', ticketParam1: '0' }, '1次'],
  [{ ticketType: '40' }, '1次'],
  [{}, '1次'],
  [{ ...partner, discountType: 1, money: 10 }, '10元洗车抵扣券'],
  [{ ...partner, discountType: 2, money: 0 }, '1次免费洗车券'],
  [{ ...partner, discountType: 2, money: 6 }, '6元智能洗车券'],
])('%o is worth %s', (coupon, worth) => {
  const { cvalue, cunit, cdesc } = genarateCouponInfo(read(coupon))
  expect(`${cvalue}${cunit}${cdesc}`).toBe(worth)
})

// The code XN000138 lifts the limit even beside another mode, while a list of unknown codes still
// says that some limit exists. Offline use replaces the channel names. The minimum amount shows up
// for a partner's coupon that isn't usable.
it.each<[SentCoupon, string[]]>([
  [{}, ['全部模式可用']],
  [{ washModelList: ['XN000200', 'XN000138'] }, ['全部模式可用']],
  [
    { washModelList: ['XN000200', 'XN000202'], platformTypeList: [0, 1, 2] },
    ['限快洗、精洗模式可用', '限app、微信小程序可用'],
  ],
  [{ washModelList: ['XN009999'] }, ['限指定模式可用']],
  [{ useType: 2, platformTypeList: [3] }, ['全部模式可用', '限线下使用可用']],
  [
    { ...partner, usableStatus: 0, full: 30, regionName: '浙江' },
    ['全部模式可用', '限浙江地区使用', '订单金额需满30元可用'],
  ],
])('%o carries the tags %j', (coupon, tags) => {
  expect(genarateCouponInfo(read(coupon)).tags).toEqual(tags)
})

/**
 * Takes a day of May 2026 and an hour in China time, to match the frozen clock.
 */
const at = (day: number, hour: number) => chinaTime(`2026-05-${day} ${hour}:00`)

// The limit is four days, exclusive: 5 May 8:00 is 92 hours away and warns, 5 May 12:00 is exactly
// 96 hours away and doesn't. An end in the past doesn't warn either.
it.each<[string, SentCoupon, boolean]>([
  ['ends in 3 days and 20 hours', { ticketSetEndTime: at(5, 8) }, true],
  ['ends in 4 days', { ticketSetEndTime: at(5, 12) }, false],
  ['ended an hour ago', { ticketSetEndTime: at(1, 11) }, false],
  ['is used', { ticketSetEndTime: at(2, 12), ticketStatus: 1 }, false],
  ['names its end in words', { invalidTime: '2026-05-02 23:59:59' }, true],
  ['has no end', {}, false],
])('warns before the end only: a coupon that %s', (_, coupon, isExpired) => {
  expect(genarateCouponInfo(read({ ticketStatus: 0, ...coupon })).isExpired).toBe(isExpired)
})

// The 1 in `ticketSetEndTime` is a decoy: it must lose against `invalidTime`, and against
// `endTime` for a partner's coupon.
it('finds the validity wherever a service puts it', () => {
  const endOf = (coupon: SentCoupon) => getDateFormat(read(coupon).endTime, 'Y-M-D H:I:S')
  const end = chinaTime('2026-06-01 23:59:59')
  expect(endOf({ invalidTime: '2026-06-01 23:59:59', ticketSetEndTime: 1 })).toBe('2026-06-01 23:59:59')
  expect(endOf({ ticketSetEndTime: String(end) })).toBe('2026-06-01 23:59:59')
  expect(endOf({ endDateTime: '2026-06-01T23:59:59' })).toBe('2026-06-01 23:59:59')
  expect(endOf({ ...partner, startTime: '2026-05-01', endTime: '2026-06-01', ticketSetEndTime: 1 })).toBe(
    '2026-06-01 00:00:00',
  )
})

// The parts are joined by a plain comma, also after 限. A named station takes the place of the
// ownership when the screen type asks for it.
it.each<[SentCoupon, string]>([
  [{ unusableList: [{ msg: '未到使用时间' }, { msg: '本站点不可用' }] }, '未到使用时间,本站点不可用'],
  [{ factoryType: 1 }, '限,Vandrel直营'],
  [{ screenType: 13, factoryName: '钱江新城站', factoryType: 1 }, '限,钱江新城站专用'],
  [{}, ''],
])('%o gives the reason "%s"', (coupon, reason) => {
  // The empty second argument leaves out the limit of modes, which would otherwise come before the
  // station and ownership.
  expect(reasonOf(read(coupon), '')).toBe(reason)
})

// The last check has a current coupon that isn't a partner's, so ticket ids are compared and the
// code 'B' plays no part.
it("tells a partner's coupons apart by their codes", () => {
  const [chosen, same, other] = ['A', 'A', 'B'].map(qrCode => read({ ...partner, qrCode })) as [Coupon, Coupon, Coupon]
  expect(isChosen(same, chosen)).toBe(true)
  expect(isChosen(other, chosen)).toBe(false)
  expect(isChosen(other, read({ ticketId: 1 }))).toBe(false)
})

// One coupon, two answers: the service's `usableStatus` counts when choosing, the expired status
// in the driver's list.
it('leaves it to the service whether an expired coupon pays for an order', () => {
  const expired = read({ ticketStatus: 2, usableStatus: 1 })
  expect([isUnusable(expired, true), isUnusable(expired)]).toEqual([false, true])
})
