/*
 * Shows the home banners as a scrolling column of pictures that can be pulled to refresh. The
 * banners are loaded for the last known position, and a built-in one takes their place when there
 * is nothing else to show.
 */
import { getBannerListApi, type IBannerResource } from '@/api/activities'
import { listOf } from '@/api/answer'
import { openBanner } from '@/components/list/openBanner'
import { PagedScrollView } from '@/components/list/PagedScrollView'
import { AppImage } from '@/components/pictures/AppImage'
import { enum_position } from '@/constants/app'
import { oldAsset } from '@/constants/files'
import { useFailureToast } from '@/loading/useFailureToast'
import { useLoad } from '@/loading/useLoad'
import { useSelector } from '@/models/useSelector'
import { lastPosition } from '@/platform/useLocation'
import styles from './activities.module.css'

/** Shown while the operator has no campaign. */
const always: IBannerResource = {
  resourceId: 0,
  name: 'Vel礼悦享生活',
  pictureUrl: oldAsset('/static-web-new/wechat/images/vip/main_banner_image_20221222.jpg'),
  isJump: false,
  jumpKeyWord: '',
}

const loadBanners = () => listOf(getBannerListApi({ position: enum_position.HOME, ...lastPosition() }))

export default function ActivityListPage() {
  // Only an explicit false counts as offline, so a state that isn't known yet still loads.
  const isConnected = useSelector(({ netinfoModel }) => netinfoModel.isConnected !== false)
  const { data, settled, failure, reload } = useLoad(isConnected ? 'banners' : undefined, loadBanners)
  useFailureToast(failure)
  // Loaded banners come first. An empty or missing list gives the built-in banner once loading has
  // settled or when offline; before that the list is empty and the ring shows.
  const banners = data?.length ? data : settled || !isConnected ? [always] : []
  // The refresher spins only when data is already there, so a first load shows just the ring.
  return (
    <PagedScrollView
      className={styles.page}
      refresherEnabled
      refresherTriggered={!!data && !settled}
      refresherRefresh={reload}
    >
      {banners.map(banner => (
        <AppImage
          key={banner.resourceId}
          className={styles.banner}
          src={banner.pictureUrl}
          alt={banner.name}
          onClick={banner.isJump && banner.jumpKeyWord ? () => openBanner(banner) : undefined}
        />
      ))}
      {!banners.length && <div className="ring" role="progressbar" aria-label="加载中" />}
    </PagedScrollView>
  )
}
