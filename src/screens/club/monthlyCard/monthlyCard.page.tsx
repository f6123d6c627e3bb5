/*
 * Shows the monthly card offered at the driver's member level and lets them buy it. Nearly
 * everything comes from one call of useMonthlyCard: its result feeds the scrolling content, the
 * pay button, the order's own sheet and the success modal. The page itself keeps just one state,
 * whether the content is scrolled to the top, which the content reports upwards and the header
 * uses for its transparency. The content is a ring or a failure until the cards are there, then
 * either a notice that this level has no card or the offer with its terms and pay bar.
 */
import { IconChevronRight } from '@tabler/icons-react'
import { useState } from 'react'
import type { Coupon } from '@/api/coupons'
import type { MonthlyCardItem } from '@/api/member'
import { BuyButton } from '@/buying/payment/BuyButton'
import { PaySuccessModal } from '@/buying/pointOrder/PaySuccessModal'
import { genarateCouponInfo } from '@/components/coupon/couponInfo'
import { CompHeader } from '@/components/header/CompHeader'
import { FootBar } from '@/components/parts/FootBar'
import { Price } from '@/components/parts/Price'
import { StateView } from '@/components/parts/StateView'
import { AppImage } from '@/components/pictures/AppImage'
import { pictured } from '@/components/pictures/pictured'
import { useSelector } from '@/models/useSelector'
import { getDateFormat } from '@/utils/dates'
import styles from './monthlyCard.module.css'
import { useMonthlyCard } from './useMonthlyCard'

/**
 * The largest scroll offset, in pixels, that still counts as the top: at 10 the header is told to
 * be transparent, at 11 it is not.
 */
const ON_THE_GROUND = 10

export default function MonthlyCardPage() {
  const card = useMonthlyCard()
  // Starts as true because the content reports its position only once it is scrolled.
  const [isAtTop, setAtTop] = useState(true)
  return (
    <div className={styles.page}>
      <div className={styles.header}>
        <CompHeader middle="会员月卡" ifTransparent={isAtTop} />
      </div>
      <MonthlyCard card={card} onScroll={top => setAtTop(top <= ON_THE_GROUND)} />
      {card.order.sheet}
      <PaySuccessModal
        show={card.isBought}
        needsPlate={false}
        toggleShow={card.closeSuccess}
        source="ProductDetail"
        productType={card.level?.productType}
        productCode={card.product?.productCode}
      />
    </div>
  )
}

interface MonthlyCardProps {
  /**
   * Taken from the hook's return type, so a change to what the hook returns is checked here as
   * well.
   */
  card: ReturnType<typeof useMonthlyCard>
  onScroll: (top: number) => void
}

function MonthlyCard({ card, onScroll }: MonthlyCardProps) {
  const { cards, level, look } = card
  const name = useSelector(({ vipModel }) => vipModel.userVipInfo.currentLevelName)
  // The failure matters only while there is no data: cards that are there stay on screen whatever
  // the load says later.
  if (!cards.data)
    return cards.failed ? (
      <StateView cause={cards} title="月卡加载失败" />
    ) : (
      <div className="ring" role="progressbar" aria-label="加载中" />
    )
  // A price of 0 still counts as sold, since only undefined is ruled out. The same condition
  // narrows level for the code below, which reads its price and its items without another check.
  const isSold = !!level?.skuId && level.price !== undefined
  if (!isSold)
    return <StateView cause="empty" title="当前等级暂无月卡" detail="晋级后可购买会员专享月卡，洗车得成长值" />
  return (
    <>
      <div className={`scrolls ${styles.body}`} onScroll={({ currentTarget }) => onScroll(currentTarget.scrollTop)}>
        <div className={styles.ground} style={pictured(look.monthlyCardBg)} />
        <header style={{ color: look.color }}>
          <h1>{name}专享月卡</h1>
          <p>{name}专享</p>
        </header>
        <section>
          <h2>包含以下好礼</h2>
          <ul>
            {level.vipMonthlyCardInfo.map(item => (
              <CardCoupon
                key={item.ticketName}
                item={item}
                coupon={card.coupons.find(({ ticketName }) => ticketName === item.ticketName)}
              />
            ))}
          </ul>
          <button type="button" className={styles.stations} onClick={card.openStations}>
            查看可用门店
            <IconChevronRight aria-hidden />
          </button>
        </section>
        {card.coupons.length > 0 && <Terms coupons={card.coupons} />}
      </div>
      <FootBar>
        <span className={styles.price}>
          <Price yuan={level.price} size="huge" />
        </span>
        <BuyButton purchase={card.order} onClick={card.buy}>
          去支付
        </BuyButton>
      </FootBar>
    </>
  )
}

interface CouponProps {
  item: MonthlyCardItem
  /**
   * Undefined while the coupons load, and for an item whose ticketName matches none of them; the
   * row then has no tags.
   */
  coupon?: Coupon
}

/**
 * The double negation keeps a produceNum of 0 from being rendered as a bare 0; a count of 2 shows
 * as x2.
 */
const CardCoupon = ({ item: { picture, ticketName, produceNum }, coupon }: CouponProps) => (
  <li>
    <AppImage src={picture} />
    <span>
      {ticketName}
      {coupon && <small>{genarateCouponInfo(coupon).tags.join('，')}</small>}
    </span>
    {!!produceNum && <b>x{produceNum}</b>}
  </li>
)

function Terms({ coupons }: { coupons: Coupon[] }) {
  // A coupon without an end time turns into an empty array, which flatMap drops, so Math.min gets
  // numbers only. End times of 300, undefined and 200 leave 300 and 200, and the terms name 200,
  // the earliest. With none left Math.min would give Infinity, so that term is shown only for a
  // list that isn't empty.
  const ends = coupons.flatMap(({ endTime }) => endTime ?? [])
  return (
    <section className={styles.terms}>
      <h2>使用说明</h2>
      <ol>
        <li>付款后，{coupons.length}张券立即放入“好礼券”</li>
        {ends.length > 0 && <li>有效期至{getDateFormat(Math.min(...ends), 'Y/M/D')}，过期后自动作废</li>}
        <li>洗车下单时选择优惠券，每笔订单限用一张</li>
      </ol>
    </section>
  )
}
