/*
 * Lays out the club tab: header, lottery, banner, goods and the welfare card. The data comes from
 * useClub, which is told whether the tab is really in sight. The store's current tab may name a
 * section as target, and the page scrolls there once goods and banner have settled. Entering or
 * leaving the tab remounts the scroll view, while the loaded data is held above it and survives.
 */
import { useEffect, useRef, useState } from 'react'
import { openBanner } from '@/components/list/openBanner'
import { PagedScrollView } from '@/components/list/PagedScrollView'
import { AppImage } from '@/components/pictures/AppImage'
import { enum_tab_type } from '@/constants/tabs'
import { useSelector } from '@/models/useSelector'
import { usePageInFront } from '@/platform/page'
import { ClubGoods } from './ClubGoods'
import { ClubHeader } from './ClubHeader'
import { Lottery } from './Lottery'
import { useClub } from './useClub'
import styles from './vip.module.css'
import { Welfare } from './Welfare'

export default function VipTab() {
  const tab = useSelector(({ bottomTabModel }) => bottomTabModel.currentTabItem)
  const isChosen = tab.value === enum_tab_type.vip
  // The hook stands before the && on purpose: with isChosen first it would be skipped while
  // another tab is chosen, and React needs the same hooks in each render.
  const club = useClub(usePageInFront() && isChosen)
  const { goods, banner } = club

  const [visit, setVisit] = useState({ isChosen, count: 0 })
  // Setting state during render makes React render again at once, and the condition is then false,
  // so it does not loop. Leaving raises the count from 0 to 1 and coming back to 2; as the key of
  // the scroll view, it gives each visit a new one.
  if (visit.isChosen !== isChosen) setVisit({ isChosen, count: visit.count + 1 })

  // The keys are also the target names that a tab's query may carry.
  const sections = { goods: useRef<HTMLElement>(null), point: useRef<HTMLElement>(null) }
  const show = (section: keyof typeof sections) =>
    sections[section].current?.scrollIntoView({ behavior: 'smooth', block: 'start' })
  // before that, the sections would still move after the page has scrolled to them
  const isLaidOut = goods.settled && banner.settled
  // each visit scrolls to its section only once, even if the club's data is read again
  const followed = useRef<typeof tab>(undefined)
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another visit and a finished layout may scroll the page
  useEffect(() => {
    // Tabs are compared by identity, so a new tab object counts as a new visit even if its value
    // is the same.
    if (!isChosen || !isLaidOut || followed.current === tab) return
    // Marked even when there is no target, so that a later settling of the loads cannot scroll
    // this visit.
    followed.current = tab
    const target = tab.query?.target
    if (target === 'goods' || target === 'point') show(target)
  }, [tab, isLaidOut])

  return (
    <div className={styles.panel}>
      <PagedScrollView key={visit.count}>
        <div className={styles.ground} />
        <ClubHeader day={club.day} />
        <Lottery activity={club.lottery} />
        {banner.data?.pictureUrl && (
          <AppImage
            className={styles.banner}
            src={banner.data.pictureUrl}
            alt={banner.data.name}
            onClick={() => banner.data && openBanner(banner.data)}
          />
        )}
        <div className={styles.switcher}>
          <span aria-current="true">兑好礼</span>
          <button type="button" onClick={() => show('point')}>
            积泡泡
          </button>
        </div>
        <section ref={sections.goods}>
          <h2>Vel泡市集</h2>
          <ClubGoods load={goods} />
        </section>
        <section ref={sections.point}>
          <h2>积泡泡</h2>
          <Welfare />
        </section>
      </PagedScrollView>
    </div>
  )
}
