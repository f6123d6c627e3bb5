/*
 * Keeps each user's coupons in memory and answers how many have status 0. A list is stored on
 * first access, so a coupon pushed into what couponsOf returns is counted.
 */
import type { Hono } from 'hono'
import type { ITicket } from '../src/api/coupons'
import { answer } from './envelope'
import type { Users } from './users'

export function addCoupons(app: Hono, users: Users) {
  const coupons = new Map<number, ITicket[]>()
  const couponsOf = (userId: number) => {
    const known = coupons.get(userId) ?? []
    coupons.set(userId, known)
    return known
  }

  app.get('/ticket/app/getUsableCount', context =>
    answer(context, couponsOf(users.current(context).id).filter(({ ticketStatus }) => ticketStatus === 0).length),
  )

  return { couponsOf }
}
