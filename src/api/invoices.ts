import { get, PATIENT, post } from './endpoint'
import { list, number, reading, record, type Sent, text } from './readers'
import type { Numeric } from './records'

export const BillType = { person: 0, company: 1 } as const
export type BillType = (typeof BillType)[keyof typeof BillType]

export interface IInvoiceRequest {
  billType: BillType
  /** Exactly as the service has sent it. */
  billPrice: Numeric
  billTitle: string
  billNo: string
  email: string
}

export const openInvoice = post<IInvoiceRequest, unknown>('/evaluation/app/bill/save', PATIENT)

/** The amount that can be invoiced. The service wants it back exactly as it was sent. */
export const requestBillMoney = reading(get<void, Numeric | null>('/evaluation/app/bill/getBillPrice'), sent => ({
  told: sent,
  yuan: number(sent),
}))

/** "HAVE_NOT_BILL": the invoice was requested, but hasn't been issued yet. */
const invoices = list(record({ status: text }))

export const requestBillRecord = reading(
  get<{ mobile: string }, Sent<typeof invoices>>('/evaluation/app/bill/query'),
  invoices,
)
