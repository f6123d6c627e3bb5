/*
 * Shows a swiper of banners on an order's page, but only when the order belongs to one particular
 * station. The banners are loaded for the given position, and a tap opens the one tapped.
 */
import { dataOf } from '@/api/answer'
import { type Id, sameId } from '@/api/records'
import { getHomePageApi } from '@/api/system'
import { useLoad } from '@/loading/useLoad'
import { CustomSwiper } from '../list/CustomSwiper'
import { openBanner } from '../list/openBanner'
import { AppImage } from '../pictures/AppImage'
import styles from './orderPage.module.css'

const STATION_WITH_BANNERS = 21140

interface OrderBannersProps {
  stationId?: Id
  /** The service's numbers for the places of banners: 5 beside a new order, 6 below a receipt. */
  position: '5' | '6'
}

/** Only the operator's flagship station has these banners. */
export function OrderBanners({ stationId, position }: OrderBannersProps) {
  // The position serves as the key of the load; for other stations the key is `undefined`.
  const { data } = useLoad(sameId(stationId, STATION_WITH_BANNERS) ? position : undefined, () =>
    dataOf(getHomePageApi({ position, type: '11', lat: 0, lng: 0 })),
  )
  // Covers other stations, a load without a result and an empty list alike, so no empty frame
  // appears.
  if (!data?.length) return null
  return (
    <div className={styles.banners}>
      <CustomSwiper
        circular
        dataSource={data}
        renderItem={banner => (
          <AppImage
            className={styles.banner}
            src={banner.pictureUrl}
            alt={banner.name}
            onClick={() => openBanner(banner)}
          />
        )}
      />
    </div>
  )
}
