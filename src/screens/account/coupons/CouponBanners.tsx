/*
 * Fills the banner strip of the coupon list. Banners are requested for the driver's position;
 * until they arrive, an empty box of the same class holds the place. If there are none, or loading
 * fails, a fixed introduction picture takes over. Views and clicks are reported under one common
 * name.
 */
import { useEffect } from 'react'
import { getBannerListApi, type IBannerResource } from '@/api/activities'
import { failureText, listOf } from '@/api/answer'
import { CompBanner } from '@/components/list/CompBanner'
import { openBanner } from '@/components/list/openBanner'
import { AppImage } from '@/components/pictures/AppImage'
import { enum_position } from '@/constants/app'
import { asset } from '@/constants/files'
import { settings } from '@/constants/settings'
import { useLoad } from '@/loading/useLoad'
import { reportAction } from '@/models/reportAction'
import { showToast } from '@/platform/dialogs'
import { navigateToWeb } from '@/platform/navigation'
import styles from './coupons.module.css'
import { findPosition } from './findPosition'

const introduction = asset('/static-web-new/wechat/images/vip/my_coupon_banner.jpg')

/**
 * Without a banner the details are empty, as when the introduction picture stands in.
 */
const report = (action: 'show' | 'click', banner?: IBannerResource) =>
  reportAction('my_coupon_banner', action, banner ? { id: banner.resourceId, name: banner.name } : {})

async function loadBanners() {
  try {
    return await listOf(getBannerListApi({ position: enum_position.MY_COUPON, ...(await findPosition()) }))
  } catch (failure) {
    showToast(failureText(failure))
    // An empty list instead of an error, so that a failure ends in the introduction picture and
    // not in a lasting empty box.
    return []
  }
}

export function CouponBanners() {
  const { data: banners } = useLoad('banners', loadBanners)
  useEffect(() => {
    // Covers the first banner only; the swipe handler reports the ones that follow.
    if (banners) report('show', banners[0])
  }, [banners])
  if (!banners) return <div className={styles.banners} />
  if (!banners.length)
    return (
      <AppImage
        className={styles.banners}
        src={introduction}
        alt="洗车介绍"
        onClick={() => navigateToWeb(`${settings.webOrigin}/autowash/autowashIntroduce.html`)}
      />
    )
  return (
    <div className={styles.banners}>
      <CompBanner height={60} swipeHandler={index => banners[index] && report('show', banners[index])}>
        {banners.map(banner => (
          <AppImage
            key={banner.resourceId}
            src={banner.pictureUrl}
            alt={banner.name}
            onClick={() => {
              report('click', banner)
              openBanner(banner)
            }}
          />
        ))}
      </CompBanner>
    </div>
  )
}
