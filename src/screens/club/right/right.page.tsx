/*
 * Shows one right with its places, where a free place can get a plate or be given to a friend. The
 * page parameter loads the right, and the product code in that answer loads the nearest station
 * for the terms. The slots of the same answer are read twice: placesOf turns them into the list,
 * and placeToGive decides whether the gift button appears.
 */
import { IconCar, IconPlus } from '@tabler/icons-react'
import { dataOf, listOf } from '@/api/answer'
import { fetchRgihtDetailApi, getEquitySite } from '@/api/rights'
import { NoOrder } from '@/components/order/NoOrder'
import { Button } from '@/components/parts/Button'
import { MerchantCard } from '@/components/rights/MerchantCard'
import { MerchantPage } from '@/components/rights/MerchantPage'
import { MerchantTerms } from '@/components/rights/MerchantTerms'
import { settings } from '@/constants/settings'
import { useLoad } from '@/loading/useLoad'
import { useSelector } from '@/models/useSelector'
import { navigateToWeb } from '@/platform/navigation'
import { usePageInFront, usePageParams } from '@/platform/page'
import { useReturn } from '@/platform/useReturn'
import { getDateFormat } from '@/utils/dates'
import { pageAddress } from '@/utils/query'
import { type Place, placesOf, placeToGive } from './places'
import styles from './right.module.css'
import { useGivePlace } from './useGivePlace'

/**
 * The plate is left empty because the button that calls this is shown only for a place without a
 * holder; the id says which place gets the new plate.
 */
const bind = ({ id }: Place) =>
  navigateToWeb(pageAddress(`${settings.webOrigin}/mycenter/autoNo/cars.html`, { autoNo: '', userEquitiesId: id }))

export default function RightDetailPage() {
  const { rightId = '' } = usePageParams()
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  // The parameter can hold several ids: the list of rights opens a shared right with places 1, 2
  // and 3 as "1,2,3".
  const right = useLoad(rightId, () => dataOf(fetchRgihtDetailApi({ userEquitiesIds: rightId })))
  // the driver binds plates on another page, and friends may take their places meanwhile
  useReturn(usePageInFront(), right.reload)

  const product = right.data?.pointProductVO
  const productCode = product?.productCode
  // Only the first entry is read. An empty list, or an entry without a station, ends as null.
  const site = useLoad(productCode, async () => {
    const [nearest] = await listOf(getEquitySite({ equitiesId: productCode ?? '' }))
    return nearest?.nearestUsableFactory ?? null
  })
  const give = useGivePlace()

  // Empty until the answer is there, so the placeholder below stands for a running load, a failed
  // one and an answer without places alike.
  const slots = right.data?.userEquitiesVOList ?? []
  // Undefined when the first slot belongs to another owner or when each place has a user; the gift
  // button and its note are then left out.
  const toGive = placeToGive(slots, userId)
  return (
    <MerchantPage title={product?.tenantName || '权益详情'} placeholder={!slots.length && <Placeholder {...right} />}>
      <MerchantCard
        seller={product?.tenantName}
        product={product?.productName || right.data?.equitiesInfoVO?.name}
        days={product?.extend1}
      >
        <p>有效期至：{getDateFormat(slots[0]?.endTime, 'Y/M/D H:I') || '-'}</p>
        <ul className={styles.places}>
          {placesOf(slots).map(place => (
            <li key={place.id}>
              {place.holder ? (
                <span className={styles.held}>
                  <IconCar stroke={1.6} aria-hidden />
                  {place.holder}
                </span>
              ) : (
                <button type="button" onClick={() => bind(place)}>
                  <IconPlus stroke={1.6} aria-hidden />
                  添加车牌
                </button>
              )}
            </li>
          ))}
        </ul>
      </MerchantCard>
      {toGive && (
        <div className={styles.give}>
          <Button onClick={() => give(toGive)}>赠送车牌余位给朋友</Button>
          <p>注：赠送亲友会员，亲友可得到一辆车的绑定资格，同时你将失去一辆车的绑定资格。</p>
        </div>
      )}
      <MerchantTerms station={site.data} productCode={productCode} isForOneCar={slots.length === 1} />
    </MerchantPage>
  )
}

/**
 * Shown for as long as there are no places: a ring until the load has settled, then a notice that
 * gets the failure, if there is one, and a retry that loads the right again.
 */
function Placeholder({ settled, failure, reload }: { settled: boolean; failure?: unknown; reload: () => void }) {
  if (settled) return <NoOrder of="权益" failure={failure} retry={reload} />
  return <div className="ring" role="progressbar" aria-label="加载中" />
}
