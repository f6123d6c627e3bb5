import type { AgreementType } from '@/constants/orders'
import { get, post } from './endpoint'
import type { Id, Numeric } from './records'

/** 5 is the notice before a machine goes back to its place. */
type Agreement = AgreementType | 5

/** A new agreement, or an earlier one with the driver or order that it belongs to. */
type AgreementCommand = { type: Agreement } | { id: Id; userId: Id; orderId?: Id; type?: Agreement }

export interface IOrderAgreeRecord {
  type: Agreement
  checkTime?: Numeric
}

/** Answers with the id of a new agreement. */
export const microSaveOrderAgreeRecordApi = post<AgreementCommand, { id: Id } | null>(
  '/washorder/orderAgreeRecordV2/submit',
)

export const microCheckOrderAgreeRecordApi = get<{ type: Agreement }, boolean | null>(
  '/washorder/orderAgreeRecordV2/check',
)

export const microGetOrderAgreeRecordApi = get<{ orderId: Id }, IOrderAgreeRecord[] | null>(
  '/washorder/orderAgreeRecordV2/client/getOrderAgreeRecordV2',
)
