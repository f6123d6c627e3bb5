import type { ITicket } from '@/api/coupons'
import type { Numeric } from '@/api/records'

/** A coupon of any source, as the wash flows use it. */
export interface OrderCoupon extends ITicket {
  payType: number
  logo: string
  /** 0: doesn't apply to the chosen wash mode. */
  serviceStatus?: number
  /** Kind of an operator's coupon, "10" to "60"; the two parameters belong to it. */
  dpromotionMode?: Numeric
  ticketSetParam1?: Numeric
  ticketSetParam2?: Numeric
}
