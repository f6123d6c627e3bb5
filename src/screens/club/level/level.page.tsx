/*
 * Puts together the member centre: the level cards to swipe through, the rights of the level in
 * view, and how bubbles are used and earned. useMemberCenter holds the data and the picked card,
 * whose index drives the progress steps, the background and the rights alike. useExchange handles
 * the buying and calls back so that the figures are loaded again.
 */
import { useRef, useState } from 'react'
import { CompHeader } from '@/components/header/CompHeader'
import { Carousel } from '@/components/list/Carousel'
import { PagedScrollView } from '@/components/list/PagedScrollView'
import { StateView } from '@/components/parts/StateView'
import { GradientView } from '@/components/pictures/GradientView'
import { ImagePreloader } from '@/components/pictures/ImagePreloader'
import { pictured } from '@/components/pictures/pictured'
import { updateCouponCountModel } from '@/models/memberRefresh'
import { BubbleSources } from './BubbleSources'
import { BubbleUses } from './BubbleUses'
import { LevelCard } from './LevelCard'
import { LevelProgress } from './LevelProgress'
import { LevelRights } from './LevelRights'
import styles from './level.module.css'
import { useExchange } from './useExchange'
import { useMemberCenter } from './useMemberCenter'

/**
 * Up to this scroll offset the header stays transparent; the small margin keeps it from changing
 * at the slightest movement.
 */
const ON_THE_GROUND = 10

export default function MemberCenterPage() {
  const { levels, index, level, pick, rights, products, ...center } = useMemberCenter()
  // Runs after a delivered and after a refused exchange, since bubbles, products and the number of
  // coupons may all differ from what is shown.
  const exchange = useExchange(() => {
    center.reload()
    updateCouponCountModel()
  })
  const [isAtTop, setAtTop] = useState(true)
  // The tab button scrolls to this section. Both depend on hasUses, so the button never appears
  // without its target.
  const uses = useRef<HTMLElement>(null)
  // Until the member is known the look is empty, so the page falls back to GradientView without a
  // colour instead of using the look of a level that may be wrong.
  const look = (center.isKnown && level?.vipCardConfig) || {}
  // A failed load counts too, so that BubbleUses can show the failure. While the products load, or
  // if the list is empty, tab and section stay away.
  const hasUses = products.data ? products.data.length > 0 : products.failed
  // The pictures of these cards are loaded ahead, so that swiping doesn't meet blank cards. The
  // filter uses the member's own level, not the picked one, so swiping leaves the list as it is.
  const others = levels.filter((_, place) => place !== center.own).map(({ vipCardConfig }) => vipCardConfig)

  return (
    <div className={styles.page}>
      <div className={styles.header}>
        <CompHeader middle="会员中心" ifTransparent={isAtTop} ifBlack={isAtTop && center.isKnown} />
      </div>
      <PagedScrollView onScroll={({ detail }) => setAtTop(detail.scrollTop <= ON_THE_GROUND)}>
        {look.cardTopBg ? (
          <div className={styles.ground} style={pictured(look.cardTopBg)} />
        ) : (
          <GradientView className={styles.ground} color={look.topGradient} />
        )}
        <div className={styles.levels}>
          {center.isKnown ? (
            <>
              <LevelProgress currentIndex={index} config={levels} />
              <Carousel
                slides={levels.map(one => <LevelCard key={one.level} data={one} />)}
                index={index}
                share={0.83}
                sideScale={0.9}
                onSettle={pick}
              />
            </>
          ) : center.hasFailed ? (
            <StateView cause={center} title="会员信息加载失败" isPart />
          ) : (
            <div className="ring" role="progressbar" aria-label="加载中" />
          )}
        </div>
        {level && center.isKnown && (
          <>
            <div className={styles.tabs}>
              <span aria-current="true" style={{ color: look.btnColor ?? look.color }}>
                {level.vipName || '会员'}权益
              </span>
              {hasUses && (
                <button
                  type="button"
                  onClick={() => uses.current?.scrollIntoView({ behavior: 'smooth', block: 'start' })}
                >
                  如何使用泡泡
                </button>
              )}
            </div>
            <section>
              <LevelRights level={level} rights={rights} />
            </section>
            {hasUses && (
              <section ref={uses}>
                <BubbleUses products={products} exchange={exchange} />
              </section>
            )}
            <section>
              <BubbleSources />
            </section>
          </>
        )}
      </PagedScrollView>
      <ImagePreloader imgs={others.flatMap(({ cardBg, cardTopBg }) => [cardBg, cardTopBg])} />
    </div>
  )
}
