/*
 * Draws the picture banners of the home tab from one shared list: a single one on top, and the
 * club and gift blocks further down. `ofKind` picks each group out of the list. An undefined list
 * means that no answer has come yet and gives placeholders, except for the gifts, while an answer
 * without pictures of a group removes its block.
 */
import { IconChevronRight } from '@tabler/icons-react'
import type { ActivityResource } from '@/api/system'
import { AppImage } from '@/components/pictures/AppImage'
import { pages } from '@/constants/pages'
import styles from './body.module.css'
import type { Jump } from './jump'
import { Kind, ofKind, type Resources } from './resources'

interface BannersProps {
  bannerList?: Resources
  onJump: Jump
}

interface BottomBannersProps extends BannersProps {
  onClub?: (banner: ActivityResource) => void
}

/**
 * Used both as the fixed number of club cells and as the limit for gifts.
 */
const MOST = 3

const Banner = ({ banner, onJump }: { banner: ActivityResource; onJump: Jump }) => (
  <AppImage
    src={banner.pictureUrl}
    alt={banner.name}
    onClick={banner.isJump && banner.jumpKeyWord ? () => onJump(banner.jumpKeyWord) : undefined}
  />
)

export function TopBanner({ bannerList, onJump }: BannersProps) {
  // Only the first banner of this kind is used.
  const [top] = ofKind(bannerList, Kind.top) ?? []
  if (bannerList && !top) return null
  return (
    <div className={`${styles.top} ${top ? '' : styles.blank}`}>{top && <Banner banner={top} onJump={onJump} />}</div>
  )
}

export function HomeActivityBanners({ bannerList, onJump, onClub }: BottomBannersProps) {
  // With two club banners the third cell is an empty span that keeps the row's layout. It has the
  // placeholder look only while `club` is undefined.
  const club = ofKind(bannerList, Kind.club)
  const gifts = ofKind(bannerList, Kind.gift)?.slice(0, MOST)
  return (
    <>
      {(!club || club.length > 0) && (
        <section className={styles.block}>
          <h2>Vel享会员俱乐部</h2>
          <p>/ 洗车获取泡泡，兑换下一次免费洗车！</p>
          <div className={styles.cells}>
            {Array.from({ length: MOST }, (_, place) => place).map(place => {
              const banner = club?.[place]
              if (!banner) return <span key={place} className={club ? undefined : styles.blank} />
              return (
                <AppImage
                  key={place}
                  src={banner.pictureUrl}
                  alt={banner.name}
                  onClick={() => {
                    // The tap is reported before the jump, and also for a banner that leads
                    // nowhere.
                    onClub?.(banner)
                    if (banner.isJump) onJump(banner.jumpKeyWord)
                  }}
                />
              )
            })}
          </div>
        </section>
      )}
      {!!gifts?.length && (
        <section className={styles.block}>
          <h2>
            Vel礼悦享生活
            <button type="button" onClick={() => onJump(pages.club.activities())}>
              更多
              <IconChevronRight stroke={1.8} aria-hidden />
            </button>
          </h2>
          <p>/ 买好礼券去洗车，优惠先享一步！</p>
          <div className={styles.gifts}>
            {gifts.map(gift => (
              <Banner key={gift.resourceId} banner={gift} onJump={onJump} />
            ))}
          </div>
        </section>
      )}
    </>
  )
}
