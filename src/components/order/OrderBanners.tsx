import { dataOf } from '@/api/answer'
import { getHomePageApi } from '@/api/system'
import type { OrderBaseInfo } from '@/api/washOrders'
import { CustomSwiper } from '@/components/list/CustomSwiper'
import { openBanner } from '@/components/list/openBanner'
import { AppImage } from '@/components/pictures/AppImage'
import { useLoad } from '@/platform/useLoad'
import { A0Variant } from '@/wash/inBay'
import styles from './orderPage.module.css'

const STATION_WITH_BANNERS = '21140'
const PLACE = { position: '6', type: '11', lat: 0, lng: 0 }

/** What the operator's flagship station shows beside the orders of its robots. */
export function OrderBanners({ order, variant }: { order: OrderBaseInfo; variant?: A0Variant }) {
  const shows = variant === A0Variant.robot && String(order.factoryId) === STATION_WITH_BANNERS
  const { data } = useLoad(shows ? PLACE.position : undefined, () => dataOf(getHomePageApi(PLACE)))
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
