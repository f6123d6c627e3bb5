/*
 * Draws one coupon, either as a choice for an order or as an entry in the driver's own list. The
 * display texts and the state checks come from the two helper modules, and `isCheckType` decides
 * between the two forms. When choosing, the whole body is a button that runs `click`; in the list,
 * a separate button opens the coupon's link. Both forms share the same facts, the reason line and
 * the link to the stations.
 */
import { IconAlertCircleFilled, IconCheck, IconChevronRight } from '@tabler/icons-react'
import type { Coupon } from '@/api/coupons'
import { enum_ticket_status } from '@/constants/products'
import styles from './coupon.module.css'
import { genarateCouponInfo, type ICouponDisplayInfo } from './couponInfo'
import { isChosen, isUnusable, reasonOf, validityOf } from './couponState'
import { openCouponLink } from './openCouponLink'

interface CouponCardProps {
  coupon: Coupon
  linkAddress?: string
  /**
   * Runs only with `isCheckType`; the list form ignores it.
   */
  click?: () => void
  isCheckType?: boolean
  currentCoupon?: Coupon
  onUnline?: () => void
}

const { unused, used, invalid, expired } = enum_ticket_status
/**
 * Keyed by ticket status; an unused coupon has no stamp.
 */
const stamps = { [unused]: undefined, [used]: '已使用', [invalid]: '已失效', [expired]: '已过期' }

export function CouponCard({ coupon, linkAddress, click, isCheckType, currentCoupon, onUnline }: CouponCardProps) {
  const info = genarateCouponInfo(coupon)
  // The same flag loosens this check: when choosing, a used or expired status alone doesn't
  // disable the card.
  const unusable = isUnusable(coupon, isCheckType)
  const chosen = isCheckType && isChosen(coupon, currentCoupon)
  const isUnused = coupon.ticketStatus === unused
  // A used or expired coupon already explains itself by its stamp, so only an unused one gets a
  // reason.
  const reason = unusable && isUnused && reasonOf(coupon, info.washError)
  // A coupon without a status counts as unused here and gets no stamp.
  const stamp = stamps[coupon.ticketStatus ?? unused]
  // Serves both the use button and the stations link; `choosing` tells the opener which form the
  // tap came from.
  const use = () => openCouponLink(coupon, { linkAddress, choosing: isCheckType, onUnline })
  return (
    <article className={`${styles.card} ${unusable ? styles.unusable : ''} ${chosen ? styles.chosen : ''}`}>
      {info.isExpired && <span className={styles.soon}>即将过期</span>}
      {stamp && <span className={styles.stamp}>{stamp}</span>}
      {isCheckType ? (
        <button type="button" className={styles.body} disabled={unusable} aria-pressed={chosen} onClick={click}>
          <Facts coupon={coupon} info={info} />
          <span className={styles.box}>{chosen && <IconCheck stroke={3} aria-hidden />}</span>
        </button>
      ) : (
        <div className={styles.body}>
          <Facts coupon={coupon} info={info} />
          {isUnused && (
            <button type="button" className={styles.use} onClick={use}>
              使用
            </button>
          )}
        </div>
      )}
      {reason && (
        <p className={styles.reason}>
          <IconAlertCircleFilled aria-hidden />
          不可用原因：{reason}
        </p>
      )}
      {coupon.ticketId && (
        <button
          type="button"
          className={`${styles.stations} ${unusable && isUnused ? styles.instead : ''}`}
          onClick={use}
        >
          查看可用站点
          <IconChevronRight aria-hidden />
        </button>
      )}
    </article>
  )
}

/**
 * Holds only spans and other inline elements, because the choosing form puts it inside a button.
 */
const Facts = ({ coupon, info }: { coupon: Coupon; info: ICouponDisplayInfo }) => (
  <>
    <span className={styles.worth}>
      <span>
        <strong>{info.cvalue}</strong>
        {info.cunit}
      </span>
      <small>{info.cdesc}</small>
    </span>
    <span className={styles.facts}>
      <span className={styles.name}>{coupon.ticketName || coupon.typeName}</span>
      <span className={info.isExpired ? styles.ending : undefined}>{validityOf(coupon, info.isExpired)}</span>
      {coupon.from && coupon.until && (
        <span>
          限{coupon.from}-{coupon.until}可用
        </span>
      )}
      <span className={styles.tags}>
        {info.tags.map(tag => (
          <span key={tag}>{tag}</span>
        ))}
      </span>
    </span>
  </>
)
