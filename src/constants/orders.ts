/*
 * Holds the status codes of a wash order with their titles, the service time of each single wash
 * mode and the agreement codes. The size of a status carries meaning, because `hasOrderEnded`
 * compares with a threshold instead of listing statuses: a new code must go on the right side of
 * 3000.
 */
import { enum_wash_model } from './products'

export const enum_micro_order_status = {
  ORDER_CREATE: 1000,
  ORDER_SERVING_NO_PAY: 1001,
  ORDER_COMPLETE_NO_PAY: 1002,
  /** Paid, but the machine hasn't started yet. */
  ORDER_PAYED: 2000,
  ORDER_SERVING: 2001,
  ORDER_WAIT_REFUND: 3000,
  ORDER_ALL_REFUNDED: 4000,
  ORDER_PART_REFUNDED: 4001,
  ORDER_COMPLETE: 5000,
  ORDER_CLOSE: 6000,
} as const
export type enum_micro_order_status = (typeof enum_micro_order_status)[keyof typeof enum_micro_order_status]

/**
 * An order that waits for its refund counts as ended: 3000 gives true, 2001 false. A missing
 * status becomes 0, so it counts as not ended.
 */
export const hasOrderEnded = (status = 0) => status >= enum_micro_order_status.ORDER_WAIT_REFUND

/**
 * Titles aren't unique: 1000 and 2000 share one, so a status can't be read back from its title. A
 * number outside the table gives `undefined`.
 */
export const MICRO_ORDER_STATUS_TITLE: Readonly<Record<number, string | undefined>> = {
  [enum_micro_order_status.ORDER_CREATE]: '待服务',
  [enum_micro_order_status.ORDER_SERVING_NO_PAY]: '服务中',
  [enum_micro_order_status.ORDER_COMPLETE_NO_PAY]: '待支付',
  [enum_micro_order_status.ORDER_PAYED]: '待服务',
  [enum_micro_order_status.ORDER_SERVING]: '服务中',
  [enum_micro_order_status.ORDER_WAIT_REFUND]: '待退款',
  [enum_micro_order_status.ORDER_ALL_REFUNDED]: '已退款',
  [enum_micro_order_status.ORDER_PART_REFUNDED]: '已退款',
  [enum_micro_order_status.ORDER_COMPLETE]: '待评价',
  [enum_micro_order_status.ORDER_CLOSE]: '已取消',
}

/** In milliseconds. */
export const SERVICE_TIME = {
  [enum_wash_model.MODEL_NORMAL]: 420_000,
  [enum_wash_model.MODEL_FAST]: 180_000,
  [enum_wash_model.MODEL_REGULAR]: 300_000,
  [enum_wash_model.MODEL_BETTER]: 420_000,
} as const

export const AgreementType = {
  NOTSUPPORT: 1,
  OLDCAR: 2,
  PICKUP: 3,
  AGREEMENT: 4,
  PACKBEFOR: 6,
  PACKAFTER: 7,
} as const
export type AgreementType = (typeof AgreementType)[keyof typeof AgreementType]
