/*
 * Takes the chosen gifts from the store, adds a greeting and a picture, and pays for them. `pay`
 * checks the input, has the poster drawn and then hands the order to `usePointOrder`, which
 * reports back: a delivered order leads to the page for giving, a refused one gets its prices
 * calculated again. The button is busy during drawing and pricing.
 */
import { useEffect, useRef, useState } from 'react'
import { BuyButton } from '@/buying/payment/BuyButton'
import { GIFT, usePointOrder } from '@/buying/pointOrder/usePointOrder'
import { GiftGoodsRow } from '@/components/gift/GiftGoodsRow'
import { FootBar } from '@/components/parts/FootBar'
import { Price } from '@/components/parts/Price'
import { pages } from '@/constants/pages'
import type { GiftSelection } from '@/models/giftGive'
import { getState } from '@/models/storeFactory'
import { useDriver } from '@/models/useDriver'
import { useSelector } from '@/models/useSelector'
import { withDriver } from '@/models/withDriver'
import { showToast } from '@/platform/dialogs'
import { backTo, redirectTo } from '@/platform/navigation'
import { useLatest } from '@/platform/page'
import { priceText } from '@/utils/money'
import { GiftPage } from '../shared/GiftPage'
import { priceAnew } from '../shared/giftGoods'
import { GiftPoster } from './GiftPoster'
import { GreetingEditor } from './GreetingEditor'
import styles from './giftPay.module.css'
import { sharePoster } from './sharePoster'

/**
 * In milliseconds. Gives an order time to become busy before the page goes back.
 */
const TIME_TO_RECALL = 300

export default function GiftPayPage() {
  const { isSettled } = useDriver()
  const from = useSelector(({ userModel }) => userModel.userInfo.nickname)
  // Reads the store only once, on the first render. Later changes there, such as emptying the
  // selection, don't take the goods away from an open payment.
  const [{ giftCoverActive: cover, ...first }] = useState(() => getState().giftGive)
  const [{ giftActiveList: goods, giftCount, giftTotalPrice: total }, choose] = useState<GiftSelection>(first)
  const [isPricing, setPricing] = useState(false)
  const [greeting, write] = useState('')
  const [isDrawing, draw] = useState(false)
  const poster = useRef<HTMLDivElement>(null)

  const order = usePointOrder({
    subject: GIFT,
    // Redirects, so that going back from the gift doesn't return to the payment.
    onDelivered: ({ id }) => redirectTo(pages.gifts.give({ orderId: id })),
    async onRefused() {
      setPricing(true)
      // `choose` replaces goods, count and total in one step, so they stay consistent. If pricing
      // fails, the old selection remains, and the button is released in both cases.
      await priceAnew(goods)
        .then(choose)
        .catch(() => undefined)
      setPricing(false)
    },
  })

  // after a reload this page has no goods to sell any more, but it may still follow a payment
  const isIdle = !goods.length && isSettled && !order.busy
  useEffect(() => {
    if (!isIdle) return
    // `setTimeout` passes its third argument on to `backTo`. If the order becomes busy within the
    // 300 ms, `isIdle` turns false and the cleanup cancels the way back.
    const timer = setTimeout(backTo, TIME_TO_RECALL, pages.gifts.buy())
    return () => clearTimeout(timer)
  }, [isIdle])

  const pay = useLatest(async () => {
    // A greeting of spaces alone counts as empty, though the text itself is sent untrimmed.
    if (!greeting.trim()) return showToast('请选择祝福语')
    if (!total) return showToast('总价或礼物数量不能为0')
    draw(true)
    // Without a poster the cover's own picture is used, and without a cover an empty string.
    // Drawing comes before `buy` because the order carries the address of the picture.
    const picUrl = (await sharePoster(poster.current)) ?? cover?.imageUrl ?? ''
    draw(false)
    order.buy({
      goods: goods.map(({ skuId, count }) => ({ skuId, count })),
      cash: total,
      gift: { greetings: greeting, picUrl, giftStyleConfigId: cover?.id ?? '' },
    })
  })

  // Must stay below the hooks, which have to run on each render, also when there is nothing to
  // sell.
  if (!goods.length) return <GiftPage title="确认订单">{null}</GiftPage>
  return (
    <GiftPage
      title="确认订单"
      backdrop={cover?.backgroundUrl}
      foot={
        <FootBar>
          <BuyButton purchase={order} busy={isDrawing || isPricing} onClick={() => withDriver(pay)}>
            确认支付 ￥{priceText(total)}
          </BuyButton>
        </FootBar>
      }
    >
      <GreetingEditor greeting={greeting} onChange={write} picture={cover?.imageUrl} />
      <section className={styles.order}>
        <h2>
          已选<b>{giftCount}</b>件礼物
        </h2>
        <ul>
          {goods.map(one => (
            <GiftGoodsRow key={one.id} goods={one} />
          ))}
        </ul>
        <p>
          总计
          <Price yuan={total} size="large" />
        </p>
      </section>
      <GiftPoster ref={poster} greeting={greeting} from={from} cover={cover} />
      {order.sheet}
    </GiftPage>
  )
}
