/*
 * Lets a driver bill the washes they have paid for. One route tells the price, the save route
 * works it out again before it adds an invoice, and the desk panel marks invoices as issued. All
 * of them share one list in memory, where a user's latest invoice also sets where their next
 * billing period starts.
 */
import type { Hono } from 'hono'
import type { IInvoiceRequest } from '../../src/api/invoices'
import { enum_micro_order_status as Status } from '../../src/constants/orders'
import type { Desk } from '../desk/desk'
import type { Users } from '../people/users'
import { answer, Refusal } from '../service/envelope'
import { paidPrice, type WashOrder } from './washOrder'

const LEAST = 50

interface Invoice extends IInvoiceRequest {
  userId: number
  status: 'HAVE_NOT_BILL' | 'HAVE_BILL'
  time: number
}

/** Each invoice covers all washes that the driver has paid since the one before. */
export function addInvoices(app: Hono, desk: Desk, users: Users, washes: () => WashOrder[]) {
  const invoices: Invoice[] = []
  // Invoices are pushed in order of time, so the last match is the newest one.
  const latestOf = (userId: number) => invoices.findLast(invoice => invoice.userId === userId)

  function priceOf(userId: number) {
    // Without an earlier invoice every completed wash counts. An order without an end gives NaN
    // below, which fails the comparison and leaves it out.
    const since = latestOf(userId)?.time ?? 0
    const paid = washes().filter(
      order => order.userId === userId && order.status === Status.ORDER_COMPLETE && Number(order.ended) > since,
    )
    // Adds whole cents, so 0.1 and 0.2 yuan make exactly 0.3 and the strict comparison in the save
    // route can hold.
    return paid.reduce((sum, order) => sum + Math.round(paidPrice(order) * 100), 0) / 100
  }

  const path = '/evaluation/app/bill'
  app.get(`${path}/getBillPrice`, context => answer(context, priceOf(users.current(context).id)))
  app.get(`${path}/query`, context => {
    const latest = latestOf(users.current(context).id)
    return answer(context, latest ? [latest] : null)
  })
  app.post(`${path}/save`, async context => {
    const { id: userId } = users.current(context)
    const request = await context.req.json<IInvoiceRequest>()
    // Nothing is awaited from here to the push, so two saves at the same moment can't both get
    // through.
    if (latestOf(userId)?.status === 'HAVE_NOT_BILL') throw new Refusal('上一张发票正在开具')
    const price = priceOf(userId)
    if (price < LEAST || Number(request.billPrice) !== price) throw new Refusal('可开票金额已变化，请重新打开页面')
    invoices.push({ ...request, userId, status: 'HAVE_NOT_BILL', time: Date.now() })
    return answer(context)
  })

  desk.addPanel('invoices', {
    title: '发票',
    state: () => invoices,
    switches: {
      issue: {
        label: '开具所有发票',
        run() {
          for (const invoice of invoices) invoice.status = 'HAVE_BILL'
        },
      },
    },
  })
}
