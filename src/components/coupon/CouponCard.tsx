import { IconAlertCircleFilled, IconCheck, IconChevronRight } from '@tabler/icons-react'
import type { ITicket } from '@/api/coupons'
import styles from './coupon.module.css'
import { withNumbers } from './couponCodes'
import { genarateCouponInfo, type ICouponDisplayInfo } from './couponInfo'
import { isChosen, isUnusable, reasonOf, validityOf } from './couponState'
import { openCouponLink } from './openCouponLink'

interface CouponCardProps {
  coupon: ITicket
  /** Where the coupon can be used: a web address or a page. */
  linkAddress?: string
  /** The driver chose the coupon. */
  click?: () => void
  /** For choosing: the card shows whether it is the current coupon. */
  isCheckType?: boolean
  currentCoupon?: ITicket
  /** Shows the code that a merchant takes the coupon with. */
  onUnline?: () => void
}

const stamps: Record<number, string | undefined> = { 1: '已使用', 2: '已失效', 3: '已过期' }

/** A coupon in the driver's list, or one to choose from for an order. */
export function CouponCard({ linkAddress, click, isCheckType, currentCoupon, onUnline, ...card }: CouponCardProps) {
  const coupon = withNumbers(card.coupon)
  const info = genarateCouponInfo(coupon)
  const unusable = isUnusable(coupon, isCheckType)
  const chosen = isCheckType && isChosen(coupon, currentCoupon)
  const unused = coupon.ticketStatus === 0
  const reason = unusable && unused && reasonOf(coupon, info.washError)
  const stamp = stamps[coupon.ticketStatus ?? 0]
  const use = () => openCouponLink(coupon, { linkAddress, choosing: isCheckType, onUnline })
  return (
    <article className={`${styles.card} ${unusable ? styles.unusable : ''} ${chosen ? styles.chosen : ''}`}>
      {info.isExpired && <span className={styles.soon}>即将过期</span>}
      {stamp && <span className={styles.stamp}>{stamp}</span>}
      {isCheckType ? (
        <button type="button" className={styles.body} disabled={unusable} aria-pressed={chosen} onClick={click}>
          <Facts name={coupon.ticketName || coupon.typeName} info={info} />
          <span className={styles.box}>{chosen && <IconCheck stroke={3} aria-hidden />}</span>
        </button>
      ) : (
        <div className={styles.body}>
          <Facts name={coupon.ticketName || coupon.typeName} info={info} />
          {unused && (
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
          className={`${styles.stations} ${unusable && unused ? styles.instead : ''}`}
          onClick={use}
        >
          查看可用站点
          <IconChevronRight aria-hidden />
        </button>
      )}
    </article>
  )
}

const Facts = ({ name, info }: { name?: string; info: ICouponDisplayInfo }) => (
  <>
    <span className={styles.worth}>
      <span>
        <strong>{info.cvalue}</strong>
        {info.cunit}
      </span>
      <small>{info.cdesc}</small>
    </span>
    <span className={styles.facts}>
      <span className={styles.name}>{name}</span>
      <span className={info.isExpired ? styles.ending : undefined}>{validityOf(info)}</span>
      {info.start_time && info.end_time && (
        <span>
          限{info.start_time}-{info.end_time}可用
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
