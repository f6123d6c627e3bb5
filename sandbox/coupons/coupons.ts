import type { Context, Hono } from 'hono'
import type { Users } from '../people/users'
import { answer, Refusal } from '../service/envelope'
import type { Station } from '../stations/stations'
import { sampleCoupons } from './sampleCoupons'
import type { Ticket } from './ticket'

const ONE_STATION = 13
/** The app asks for invalid and expired coupons under this one status. */
const OVER = 2

export function addCoupons(app: Hono, users: Users, stations: Station[]) {
  const coupons = new Map<number, Ticket[]>([[20001, sampleCoupons()]])
  const couponsOf = (userId: number) => {
    const known = coupons.get(userId) ?? []
    coupons.set(userId, known)
    return known
  }

  const inState = (context: Context, state: number) =>
    couponsOf(users.current(context).id).filter(({ ticketStatus = 0 }) => Math.min(ticketStatus, OVER) === state)

  app.get('/ticket/app/getUsableCount', context =>
    answer(context, inState(context, Number(context.req.query('status'))).length),
  )

  app.get('/ticket/app/listByStatus', context => {
    const { ticketStatus, pageSize, pageNum } = context.req.query()
    const end = Number(pageSize) * Number(pageNum)
    const newestFirst = inState(context, Number(ticketStatus)).toReversed()
    return answer(context, { records: newestFirst.slice(end - Number(pageSize), end) })
  })

  app.get('/ticket/app/getTicketUseFactory', context => {
    const { ticketId, templateId } = context.req.query()
    // a question about a kind of coupon, not about one of the driver's: the operator's own stations take it
    if (templateId && !ticketId)
      return answer(
        context,
        stations.filter(({ factoryType }) => factoryType !== 0).map(({ id }) => id),
      )
    const coupon = couponsOf(users.current(context).id).find(known => String(known.ticketId) === ticketId)
    if (!coupon) throw new Refusal('优惠券不存在')
    const takes = ({ name }: Station) => coupon.screenType !== ONE_STATION || coupon.factoryName === name
    return answer(
      context,
      stations.filter(takes).map(({ id }) => id),
    )
  })

  return { couponsOf, everyCoupon: () => [...coupons.values()].flat() }
}
