/*
 * Keeps coupons per user in memory, starting with samples for user 20001, and answers their count,
 * a page of them, or the stations that take one. The count and the page share one filter by state.
 * couponsOf hands out the stored list itself, so other code adds a coupon by pushing into it.
 */
import type { Context, Hono } from 'hono'
import type { Packages } from '../mall/packages'
import type { Users } from '../people/users'
import { answer, Refusal } from '../service/envelope'
import type { Station } from '../stations/stations'
import { sampleCoupons } from './sampleCoupons'
import { type Ticket, takesCoupon } from './ticket'

/** The app asks for invalid and expired coupons under this one status. */
const OVER = 2

export function addCoupons(app: Hono, users: Users, stations: Station[], packages: Packages) {
  const coupons = new Map<number, Ticket[]>([[20001, sampleCoupons()]])
  const couponsOf = (userId: number) => {
    const known = coupons.get(userId) ?? []
    coupons.set(userId, known)
    return known
  }

  // A missing status counts as 0, and statuses above 2 are lowered to 2, so 2 and 3 both match a
  // request for OVER.
  const inState = (context: Context, state: number) =>
    couponsOf(users.current(context).id).filter(({ ticketStatus = 0 }) => Math.min(ticketStatus, OVER) === state)

  app.get('/ticket/app/getUsableCount', context =>
    answer(context, inState(context, Number(context.req.query('status'))).length),
  )

  app.get('/ticket/app/listByStatus', context => {
    const { ticketStatus, pageSize, pageNum } = context.req.query()
    // Pages count from 1: size 10 and page 2 give end 20 and the slice from 10 to 20.
    const end = Number(pageSize) * Number(pageNum)
    const newestFirst = inState(context, Number(ticketStatus)).toReversed()
    return answer(context, { records: newestFirst.slice(end - Number(pageSize), end) })
  })

  app.get('/ticket/app/getTicketUseFactory', context => {
    const { ticketId, templateId } = context.req.query()
    // With a ticketId the coupon must be the user's own; otherwise the template of a coupon on
    // offer is looked up.
    const coupon = ticketId
      ? couponsOf(users.current(context).id).find(known => String(known.ticketId) === ticketId)
      : packages.templateOf(templateId)
    if (!coupon) throw new Refusal('优惠券不存在')
    return answer(
      context,
      stations.filter(station => takesCoupon(station, coupon)).map(({ id }) => id),
    )
  })

  // The flat array is new on each call but holds the stored tickets, so a status set on one shows
  // in the routes above.
  return { couponsOf, everyCoupon: () => [...coupons.values()].flat() }
}
