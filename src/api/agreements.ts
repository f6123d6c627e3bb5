/*
 * Records which agreements a driver has accepted and asks for them again, by type or by order. All
 * three calls convert the service's answer with the readers before the app sees it.
 */
import type { AgreementType } from '@/constants/orders'
import { get, post } from './endpoint'
import { asSent, code, flag, list, moment, reading, record, type Sent } from './readers'
import type { Id } from './records'

/** 5 is the notice that the driver accepts before the machine drives back to its place. */
type Agreement = AgreementType | 5

/**
 * Two forms: a new acceptance needs only its type, while one that names an id must also give the
 * user and may add an order.
 */
type AgreementCommand = { type: Agreement } | { id: Id; userId: Id; orderId?: Id; type?: Agreement }

const agreement = record({ type: code<Agreement>(), checkTime: moment })
export type SentAgreement = Sent<typeof agreement>
export type IOrderAgreeRecord = ReturnType<typeof agreement>

const agreements = list(agreement)

/**
 * The id can be undefined, so callers can't count on getting one back.
 */
export const microSaveOrderAgreeRecordApi = reading(
  post<AgreementCommand, { id?: Id } | null>('/washorder/orderAgreeRecordV2/submit'),
  record({ id: asSent<Id | undefined> }),
)

/**
 * The whole answer is a single flag, not a record, so the reader is applied to it directly.
 */
export const microCheckOrderAgreeRecordApi = reading(
  get<{ type: Agreement }, Sent<typeof flag>>('/washorder/orderAgreeRecordV2/check'),
  flag,
)

export const microGetOrderAgreeRecordApi = reading(
  get<{ orderId: Id }, Sent<typeof agreements>>('/washorder/orderAgreeRecordV2/client/getOrderAgreeRecordV2'),
  agreements,
)
