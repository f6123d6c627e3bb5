/*
 * Adds a desk panel where coupons that are used by hand can be redeemed. The list shown and the
 * redeem switch go through the same filter, so a coupon marked as used in place leaves the list
 * and can't be redeemed again.
 */
import type { Ticket } from '../coupons/ticket'
import type { Desk } from '../desk/desk'
import { WrongInput } from '../desk/input'

const BY_HAND = 2
const USED = 1

/** The merchant scans the driver's code or types in the coupon's number. */
function idIn(text: string) {
  try {
    // A typed number is valid JSON without a couponId, so the text itself comes back; text that
    // doesn't parse ends in the catch.
    return String(JSON.parse(text).couponId ?? text)
  } catch {
    return text.trim()
  }
}

export function addMerchant(desk: Desk, everyCoupon: () => Ticket[]) {
  const waiting = () =>
    everyCoupon().filter(({ useType, ticketStatus }) => useType === BY_HAND && (ticketStatus ?? 0) === 0)
  desk.addPanel('merchant', {
    title: '商家核销',
    state: () => waiting().map(({ ticketId, ticketName }) => ({ couponId: ticketId, 优惠券: ticketName })),
    switches: {
      take: {
        label: '核销（扫码内容或券号）',
        fields: { code: '' },
        run({ code = '' }) {
          const coupon = waiting().find(({ ticketId }) => String(ticketId) === idIn(code))
          if (!coupon) throw new WrongInput('没有这张待核销的券')
          coupon.ticketStatus = USED
          return coupon.ticketName
        },
      },
    },
  })
}
