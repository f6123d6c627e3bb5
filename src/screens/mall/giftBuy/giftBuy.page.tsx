/*
 * Lets the driver choose a cover and fill a cart with gifts before paying. Taps on a card, in the
 * bar or in the sheet go to the cart of `useGiftShop`, which returns the list with its new counts.
 * The number and the total come from the store instead, which follows only after the price was
 * calculated. The chosen cover is kept in the store too.
 */
import { useEffect, useState } from 'react'
import type { Id } from '@/api/records'
import { StateView } from '@/components/parts/StateView'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import type { GiftCover } from '@/models/giftGive'
import { getDispatch } from '@/models/storeFactory'
import { useDriver } from '@/models/useDriver'
import { useSelector } from '@/models/useSelector'
import { withDriver } from '@/models/withDriver'
import { showToast } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import { useLatest } from '@/platform/page'
import { GiftPage } from '../shared/GiftPage'
import { loadCovers } from '../shared/giftCovers'
import { CartBar } from './CartBar'
import { CoverPicker } from './CoverPicker'
import { GoodsCard } from './GoodsCard'
import { GoodsSheet } from './GoodsSheet'
import styles from './giftBuy.module.css'
import { useGiftShop } from './useGiftShop'

/**
 * Used both for the default cover and for the picker, so the two write the same field of the
 * store.
 */
const chooseCover = (payload?: GiftCover) => getDispatch()({ type: 'giftGive/updateGiftCover', payload })

export default function GiftBuyPage() {
  const { userId, isSettled } = useDriver()
  const { giftCoverActive: cover, giftCount, giftTotalPrice } = useSelector(({ giftGive }) => giftGive)
  const covers = useLoad('covers', loadCovers)
  const { goods, list, isPricing, cart } = useGiftShop()
  const [openId, open] = useState<Id>()
  // Only the id is kept, and the goods are looked up on each render. The sheet therefore gets the
  // current entry, and disappears if the list has no such id.
  const opened = list.find(({ id }) => id === openId)

  useEffect(() => {
    // Each new answer selects its first cover, and an empty list passes undefined. Without the
    // check, undefined would also be sent while the covers are still loading.
    if (covers.data) chooseCover(covers.data[0])
  }, [covers.data])

  const next = useLatest(() => {
    // `giftCount` is the number in the store, so goods count here only once they have a price.
    if (giftCount <= 0) showToast('请选择礼品')
    else navigateTo(pages.gifts.pay())
  })

  return (
    <GiftPage
      backdrop={cover?.backgroundUrl}
      foot={
        <CartBar
          goods={list.filter(({ count }) => count > 0)}
          total={isPricing ? undefined : giftTotalPrice}
          isSignedIn={isSettled ? !!userId : undefined}
          onStep={cart.add}
          onClear={cart.clear}
          onNext={() => withDriver(next)}
        />
      }
    >
      <CoverPicker covers={covers} chosen={cover} choose={chooseCover} />
      <section className={styles.shelf}>
        <h2>请选择要送的礼品卡/券</h2>
        {goods.failed && !goods.data && <StateView isPart cause={goods} title="礼品加载失败" />}
        {goods.data?.length === 0 && <StateView isPart cause="empty" title="暂无可送的礼品" />}
        <ul>
          {!goods.data && !goods.failed && <Skeleton width={343} height={200} />}
          {list.map(one => (
            <GoodsCard
              key={one.id}
              goods={one}
              onStep={pieces => cart.add(one.id, pieces)}
              onOpen={() => open(one.id)}
            />
          ))}
        </ul>
      </section>
      {opened && (
        <GoodsSheet
          key={opened.id}
          goods={opened}
          onClose={() => open(undefined)}
          onTake={count => {
            open(undefined)
            // The sheet started from the count in the cart, so its number replaces that count and
            // isn't added to it: 2 in the cart and 3 in the sheet make 3. A 0 takes the goods out
            // of the bar.
            cart.set(opened.id, count)
          }}
        />
      )}
    </GiftPage>
  )
}
