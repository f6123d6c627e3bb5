/*
 * Lays out the home tab and hands each part its share of `resources`. The same frame serves the
 * static outline, which passes no resources, and the live page, which fills them in later.
 */
import type { ReactNode } from 'react'
import type { ActivityResource } from '@/api/system'
import { HomeActivityBanners, TopBanner } from './HomeActivityBanners'
import { HomeHeaderBanner } from './HomeHeaderBanner'
import { HomeNavTiles } from './HomeNavTiles'
import styles from './home.module.css'
import type { Jump } from './jump'
import { Kind, ofKind, type Resources } from './resources'

interface HomeFrameProps {
  position: ReactNode
  user: ReactNode
  resources?: Resources
  onJump?: Jump
  onClub?: (banner: ActivityResource) => void
  /**
   * Takes the place of the lower banners and leaves out the top one. The tiles then get an empty
   * list rather than undefined, because undefined would leave their placeholder standing.
   * `children` are still drawn.
   */
  problem?: ReactNode
  children?: ReactNode
}

const nowhere = () => {}

/** Placeholders keep the room of each part before the first answer, so that nothing moves later. */
export function HomeFrame({ position, user, resources, onJump = nowhere, onClub, problem, children }: HomeFrameProps) {
  return (
    <div className={styles.home}>
      <HomeHeaderBanner dataSource={ofKind(resources, Kind.header)} onJump={onJump} />
      {position}
      <div className={styles.lead}>
        {user}
        <HomeNavTiles dataSource={problem ? [] : ofKind(resources, Kind.tile)} onJump={onJump} />
        {!problem && <TopBanner bannerList={resources} onJump={onJump} />}
      </div>
      <div className={styles.body}>
        {problem ?? <HomeActivityBanners bannerList={resources} onJump={onJump} onClub={onClub} />}
        {children}
      </div>
    </div>
  )
}
