/*
 * Checks the kind and text of the three discount rows. Most cases pass 'ready' and vary the data,
 * to show which fact wins when several hold; the last test covers rows whose data isn't known.
 */
import { expect, it } from 'vitest'
import type { RightsItem } from '@/api/machineInfo'
import type { OrderCoupon } from '@/models/orderCoupon'
import { couponRow, pointsRow, rightsRow } from './discountView'

/**
 * The casts leave out all fields but those that the coupon row reads.
 */
const moneyOff = { payType: 2008, worth: { kind: 'off', yuan: 7.5 } } as OrderCoupon
const upgrade = { payType: 2501, worth: { kind: 'upgrade', mode: 'XN000202' } } as OrderCoupon

// An upgrade takes no money off, so its row names the upgrade instead of an amount. That needs
// both the pay type 2501 and a worth of kind 'upgrade'.
it.each([
  { usable: 0, coupon: undefined, money: 0, row: { kind: 'none', text: '0张可用' } },
  { usable: 3, coupon: undefined, money: 0, row: { kind: 'offer', text: '3张可用' } },
  { usable: 3, coupon: moneyOff, money: 7.5, row: { kind: 'taken', text: '-¥7.5' } },
  { usable: 3, coupon: upgrade, money: 0, row: { kind: 'taken', text: '已使用模式升级券' } },
])('the coupon row reads $row.text', ({ usable, coupon, money, row }) => {
  expect(couponRow('ready', usable, coupon, money)).toEqual(row)
})

/**
 * Having no disableUsedReason is what makes this right count as available.
 */
const free = {} as RightsItem
const blocked = { disableUsedReason: '未绑定车牌' } as RightsItem

// Binding comes before all else. The second and third case differ only in the money, 6 against 0,
// and the last drops the available right, which turns "not used" into "not available".
it.each([
  { offered: [free], needsBind: true, money: 0, kind: 'bind', text: '去绑定车牌，享0元洗车' },
  { offered: [blocked, free], needsBind: false, money: 6, kind: 'taken', text: '-¥6' },
  { offered: [blocked, free], needsBind: false, money: 0, kind: 'none', text: '未使用' },
  { offered: [blocked], needsBind: false, money: 0, kind: 'none', text: '不可用' },
])('the rights row reads $text', ({ offered, needsBind, money, kind, text }) => {
  expect(rightsRow('ready', offered, needsBind, money)).toEqual({ kind, text })
})

// Points that aren't supported read as unavailable even though 4 yuan is passed along.
it.each([
  { supported: false, owned: 80, money: 4, text: '不可用' },
  { supported: true, owned: 80, money: 4, text: '-¥4' },
  { supported: true, owned: 80, money: 0, text: '80积分' },
])('with $owned points that pay $money the points row reads $text', ({ text, ...points }) => {
  expect(pointsRow('ready', points).text).toBe(text)
})

it('tells nothing of discounts that are not known', () => {
  expect(couponRow('loading', 0, undefined, 0).text).toBe('')
  expect(rightsRow('failed', [], false, 0).text).toBe('加载失败，点击重试')
})
