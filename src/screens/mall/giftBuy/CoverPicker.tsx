/*
 * Lets the giver choose the picture of a gift card by swiping. The parent owns both the covers and
 * the choice: a settled slide is reported through choose, and the chosen cover comes back as the
 * carousel's index. Until there is data, a skeleton or a failure view takes its place.
 */
import { Carousel } from '@/components/list/Carousel'
import { StateView } from '@/components/parts/StateView'
import { AppImage } from '@/components/pictures/AppImage'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { pages } from '@/constants/pages'
import type { Load } from '@/loading/useLoad'
import type { GiftCover } from '@/models/giftGive'
import { navigateTo } from '@/platform/navigation'
import styles from './giftBuy.module.css'

interface CoverPickerProps {
  covers: Load<GiftCover[]>
  /**
   * Matched to the covers by id and not by identity, so a copy of a cover is found too. Without a
   * match the index is -1.
   */
  chosen?: GiftCover
  /**
   * Also accepts undefined, which is what an index outside the list yields.
   */
  choose: (cover: GiftCover | undefined) => void
}

const openAll = () => navigateTo(pages.gifts.covers())

export function CoverPicker({ covers, chosen, choose }: CoverPickerProps) {
  // Data is tested before failure, so covers that are present stay usable even if the load also
  // reports a failure.
  const { data } = covers
  return (
    <section className={styles.covers}>
      <p>可选礼物送给一位/多位好友</p>
      <h2>左右滑动选择卡券图案</h2>
      {data ? (
        <Carousel
          slides={data.map(({ id, imageUrl }) => <AppImage key={id} className={styles.cover} src={imageUrl} />)}
          index={data.findIndex(({ id }) => id === chosen?.id)}
          share={0.8}
          sideScale={0.9}
          loop
          onSettle={index => choose(data[index])}
        />
      ) : covers.failed ? (
        <StateView isPart cause={covers} title="卡片加载失败" />
      ) : (
        <div className={styles.waiting}>
          <Skeleton width={300} height={160} />
        </div>
      )}
      {data && (
        <button type="button" className={styles.all} onClick={openAll}>
          全部图案
        </button>
      )}
    </section>
  )
}
