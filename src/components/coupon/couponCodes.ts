import type { ITicket } from '@/api/coupons'

const codes = ['ticketStatus', 'usableStatus', 'useType', 'thirdTicketType', 'discountType', 'screenType'] as const

/** The service sends some codes of a coupon as text; here they are numbers. */
export function withNumbers<Coupon extends ITicket>(coupon: Coupon): Coupon {
  const sent = codes.filter(code => coupon[code] != null && String(coupon[code]) !== '')
  return { ...coupon, ...Object.fromEntries(sent.map(code => [code, Number(coupon[code])])) }
}
