import type { ActivityResource } from '@/api/system'
import { AppImage } from '@/components/pictures/AppImage'
// inline, because it is part of the page's own HTML; a bitmap is drawn faster than an SVG picture
import ground from './ground.webp?inline'
import styles from './header.module.css'
import type { Jump } from './jump'

interface HomeHeaderBannerProps {
  dataSource?: ActivityResource[]
  onJump: Jump
}

/** There is room for one picture only. If the operator has set several, none is shown. */
export function HomeHeaderBanner({ dataSource = [], onJump }: HomeHeaderBannerProps) {
  const banner = dataSource.length === 1 ? dataSource[0] : undefined
  return (
    <div className={styles.banner}>
      <img src={ground} alt="" decoding="sync" />
      {banner && (
        <AppImage
          className={styles.picture}
          src={banner.pictureUrl}
          alt={banner.name}
          mode="widthFix"
          onClick={banner.isJump && banner.jumpKeyWord ? () => onJump(banner.jumpKeyWord) : undefined}
        />
      )}
      <svg className={styles.cover} viewBox="0 0 375 30" preserveAspectRatio="none" aria-hidden>
        <path d="M0 30V20Q188-12 375 20V30Z" fill="#f5f6f8" />
      </svg>
    </div>
  )
}
