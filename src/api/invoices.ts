import { get, post } from './endpoint'
import type { Numeric } from './records'

export interface IInvoiceRequest {
  /** 1 a company, 0 a person. */
  billType: 0 | 1
  /** Yuan, as the service has told them. */
  billPrice: Numeric
  billTitle: string
  billNo: string
  email: string
}

export interface IInvoiceRecord {
  /** "HAVE_NOT_BILL": asked for, and not issued yet. */
  status: string
}

export const openInvoice = post<IInvoiceRequest, unknown>('/evaluation/app/bill/save')

/** What an invoice can be asked for now, in yuan. */
export const requestBillMoney = get<void, Numeric | null>('/evaluation/app/bill/getBillPrice')

export const requestBillRecord = get<{ mobile: string }, IInvoiceRecord[] | null>('/evaluation/app/bill/query')
