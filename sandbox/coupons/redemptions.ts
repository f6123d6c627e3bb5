/*
 * Exchanges codes for coupons and lists the codes on a desk panel. The used flag belongs to the
 * code and not to a driver, so the first driver to redeem it uses it up for everyone.
 */
import type { Hono } from 'hono'
import type { Desk } from '../desk/desk'
import type { Users } from '../people/users'
import { answer, Refusal } from '../service/envelope'
import { issue } from './sampleCoupons'
import type { Ticket } from './ticket'

export function addRedemptions(app: Hono, desk: Desk, users: Users, couponsOf: (userId: number) => Ticket[]) {
  const codes = new Map([
    ['XICHE2026', { coupons: [{ ticketName: '8 元洗车立减券', ticketType: '20', ticketParam1: 8 }], used: false }],
    ['PAOPAO66', { coupons: [{ ticketName: '水蜡精洗 7 折券', ticketType: '30', ticketParam1: 0.3 }], used: false }],
  ])

  app.post('/activity/redemption/use', async context => {
    const { id } = users.driver(context)
    const { code } = await context.req.json<{ code: string }>()
    // " paopao66 " finds PAOPAO66. Keys in the map must therefore be in upper case.
    const found = codes.get(code.trim().toUpperCase())
    if (!found) throw new Refusal('兑换码不正确，请检查后重试')
    if (found.used) throw new Refusal('该兑换码已被使用')
    // The flag is set without an await after the check, so two requests can't both redeem the
    // code.
    found.used = true
    couponsOf(id).push(...found.coupons.map(issue))
    return answer(
      context,
      found.coupons.map(({ ticketName }) => ticketName),
    )
  })

  desk.addPanel('redemptions', {
    title: '兑换码',
    state: () =>
      [...codes].map(([code, { coupons, used }]) => ({ 兑换码: code, 优惠券: coupons[0].ticketName, 已使用: used })),
  })
}
