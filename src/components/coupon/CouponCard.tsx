import { IconTicket } from '@tabler/icons-react'
import type { ITicket } from '@/api/coupons'
import styles from './coupon.module.css'

interface CouponCardProps {
  coupon: ITicket
  /** Where the coupon can be used: a web address or a page. */
  linkAddress?: string
  click?: () => void
  /** For choosing: the card shows whether it is the current coupon. */
  isCheckType?: boolean
  currentCoupon?: ITicket
}

const isSame = (one: ITicket, other?: ITicket) =>
  !!other && (other.thirdTicketType === 1 ? one.qrCode === other.qrCode : one.ticketId === other.ticketId)

export const CouponCard = ({ coupon, click, isCheckType, currentCoupon }: CouponCardProps) => (
  <button
    type="button"
    className={styles.card}
    disabled={coupon.usableStatus === 0}
    aria-pressed={isCheckType && isSame(coupon, currentCoupon)}
    onClick={click}
  >
    <IconTicket stroke={1.5} aria-hidden />
    {coupon.ticketName || coupon.typeName}
  </button>
)
