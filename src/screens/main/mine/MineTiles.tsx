/*
 * Shows two tiles: the number of unused coupons and the driver's car. The count comes straight
 * from the store, while the car is handed in by the parent as a Belonging. Both tiles open their
 * pages through openForDriver, so a guest can tap them too.
 */
import type { Vehicle } from '@/api/vehicles'
import { Card } from '@/components/parts/Card'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { pages } from '@/constants/pages'
import { settings } from '@/constants/settings'
import { useMemberLevel } from '@/models/memberLevel'
import { useSelector } from '@/models/useSelector'
import car from './car.svg'
import styles from './mine.module.css'
import { openForDriver } from './openForDriver'
import type { Belonging } from './useBelongings'

const cars = `${settings.webOrigin}/mycenter/autoNo/cars.html`

/**
 * Each state of a Belonging has its own text, and the checks run in this order because undefined
 * and 'failed' must not reach the last line. Null, or a car without a brand name, invites the
 * driver to add one.
 */
function carText(vehicle: Belonging<Vehicle>) {
  if (vehicle === undefined) return <Skeleton width={72} />
  // The text asks for a pull because this tile has no retry button; the pull belongs to the scroll
  // view in MyCenter.
  if (vehicle === 'failed') return '加载失败，下拉重试'
  return vehicle?.brandName ? `${vehicle.brandName} ${vehicle.autoSeriesName ?? ''}` : '添加车辆 立享服务'
}

export function MineTiles({ vehicle }: { vehicle: Belonging<Vehicle> }) {
  const signedIn = useSelector(({ userModel }) => !!userModel.userInfo.userId)
  // Shown only when signed in, so a count left in the store doesn't appear for a guest. A count of
  // 0 is shown as 0, an absent one as a dash.
  const coupons = useSelector(({ couponModel }) => couponModel.unUsedCouponCount)
  const { look } = useMemberLevel()
  return (
    <Card className={`${styles.flat} ${styles.halves}`}>
      <div className={styles.half}>
        <button
          type="button"
          className={styles.cover}
          aria-label="好礼券"
          onClick={() => openForDriver(pages.account.coupons())}
        />
        <p className={styles.title}>好礼券</p>
        <div className={styles.amount}>
          <p>
            <b>{signedIn ? (coupons ?? '-') : '-'}</b>张
          </p>
          <button
            type="button"
            style={{ color: look.btnColor ?? '#464646' }}
            onClick={() => openForDriver(pages.mall.shelf({ target: 'coupon' }))}
          >
            去购买
          </button>
        </div>
      </div>
      <button type="button" className={`${styles.half} ${styles.car}`} onClick={() => openForDriver(cars)}>
        <span className={styles.title}>我的车辆</span>
        <span className={styles.model}>{carText(vehicle)}</span>
        <img src={car} alt="" />
      </button>
    </Card>
  )
}
