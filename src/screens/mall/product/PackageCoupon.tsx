/*
 * Draws one coupon of a package as a card with its value, validity, hours of use and tags, and a
 * line on where it can be used. That line depends on what the screen knows about the driver's
 * position and the stations, while the button opens the station list filtered for this coupon.
 */
import type { IPackageCoupon } from '@/api/mall'
import { genarateCouponInfo } from '@/components/coupon/couponInfo'
import { validityOf } from '@/components/coupon/couponState'
import { Tag } from '@/components/parts/Tag'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import styles from './coupon.module.css'
import { Spread } from './reach'
import type { Reach } from './useReach'

interface PackageCouponProps {
  coupon: IPackageCoupon
  /**
   * How many alike coupons this card stands for; the number is shown from two upwards.
   */
  pieces: number
  productCode: string
  reach: Reach
}

/**
 * A coupon without a template is looked up by the code of the product instead.
 */
const openMap = ({ templateId, screenType }: IPackageCoupon, productCode: string) =>
  navigateTo(
    pages.stations.nearby({
      templateId: templateId ?? productCode,
      useType: 1,
      ticketScreenType: screenType,
      coupon: true,
    }),
  )

function whereToUse({ nearestUsableFactory }: IPackageCoupon, { isLocated, spread }: Reach) {
  // Without a position there is no nearest station to name, and with one station for the whole
  // package the card doesn't repeat its name. In the other cases a coupon without a station in
  // reach says so.
  if (!isLocated || spread === Spread.oneStation) return '* 查看支持使用的站点'
  return nearestUsableFactory ? `附近「${nearestUsableFactory.name}」等站点可用` : '附近暂无可用站点'
}

export function PackageCoupon({ coupon, pieces, productCode, reach }: PackageCouponProps) {
  const info = genarateCouponInfo(coupon)
  return (
    <article className={styles.coupon}>
      <header>
        <p>
          <strong>{info.cvalue}</strong>
          {info.cunit}
          <span>{info.cdesc}</span>
        </p>
        <h3>
          {coupon.ticketName}
          {pieces > 1 && <b>×{pieces}</b>}
        </h3>
      </header>
      {coupon.endTime && <p>有效期：{validityOf(coupon)}</p>}
      {coupon.from && coupon.until && (
        <p>
          使用时间：{coupon.from}-{coupon.until}
        </p>
      )}
      <p className={styles.tags}>
        {info.tags.map(tag => (
          <Tag key={tag}>{tag}</Tag>
        ))}
      </p>
      <footer>
        <span>{whereToUse(coupon, reach)}</span>
        <button type="button" onClick={() => openMap(coupon, productCode)}>
          查看列表
        </button>
      </footer>
    </article>
  )
}
