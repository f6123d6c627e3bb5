/*
 * Keeps records of accepted agreements in memory. A first submit creates a record for the current
 * user; a later one with its id ties it to a user and perhaps an order. The two queries then
 * search by user and type, or by order.
 */
import type { Hono } from 'hono'
import type { SentAgreement } from '../../src/api/agreements'
import type { Users } from '../people/users'
import { answer, Refusal } from '../service/envelope'
import type { WashOrderCalls } from './washOrderCalls'

interface Agreement extends SentAgreement {
  id: number
  userId: number
  orderId?: string
}

export function addAgreements(app: Hono, users: Users, calls: WashOrderCalls) {
  const agreements: Agreement[] = []
  const root = '/washorder/orderAgreeRecordV2'

  app.post(`${root}/submit`, async context => {
    const { id, type, userId, orderId } = await context.req.json()
    if (!id) {
      // Nothing is ever removed, so counting up from the length keeps ids unique.
      const record = { id: 50_001 + agreements.length, userId: users.current(context).id, type, checkTime: Date.now() }
      agreements.push(record)
      return answer(context, { id: record.id })
    }
    const known = agreements.find(one => String(one.id) === String(id))
    if (!known) throw new Refusal('协议记录不存在')
    // Without an `orderId` the last argument is ignored, and an order noted earlier stays.
    Object.assign(known, { userId: Number(userId) }, orderId && { orderId: String(orderId) })
    return answer(context, { id: known.id })
  })
  app.get(`${root}/check`, context => {
    const { id } = users.current(context)
    const type = context.req.query('type')
    return answer(
      context,
      agreements.some(one => one.userId === id && String(one.type) === type),
    )
  })
  app.get(`${root}/client/getOrderAgreeRecordV2`, context => {
    const { orderId: id } = calls.own(context)
    return answer(
      context,
      agreements.filter(({ orderId }) => orderId === String(id)),
    )
  })
}
