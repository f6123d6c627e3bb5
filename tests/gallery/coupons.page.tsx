/*
 * Shows coupon cards for many kinds and states of coupon. The records are written in the form the
 * server sends, converted by `coupon` and then drawn by CouponCard. The button at the top switches
 * all cards between plain display and choosing, and in the second mode the clicked coupon is
 * handed back to every card as the current one.
 */
import { useState } from 'react'
import { type Coupon, coupon, type SentCoupon } from '@/api/coupons'
import { CouponCard } from '@/components/coupon/CouponCard'
import { idOf } from '@/components/coupon/couponState'
import { showToast } from '@/platform/dialogs'

/**
 * Milliseconds: 24 × 60 × 60 × 1000.
 */
const day = 86_400_000
/**
 * The base for the other ticket records, which spread it and then override single fields. It
 * started a day ago and ends in 30 days, so it is inside its period whenever the page is loaded.
 */
const unused: SentCoupon = {
  ticketId: 1,
  ticketName: '洗车立减券',
  ticketType: '20',
  ticketParam1: 5,
  ticketStatus: 0,
  usableStatus: 1,
  ticketSetStartTime: Date.now() - day,
  ticketSetEndTime: Date.now() + 30 * day,
}

/**
 * Each entry has a `ticketId` or `qrCode` of its own, because the cards are keyed by an id taken
 * from the coupon.
 */
const sent: SentCoupon[] = [
  unused,
  {
    ...unused,
    ticketId: 2,
    ticketName: '工作日精洗八五折券，早晚高峰除外',
    ticketType: '30',
    ticketParam1: 0.15,
    washModelList: ['XN000201', 'XN000202'],
    platformTypeList: [1, 2],
    useTimeDTO: { startTime: '10:00', endTime: '17:00' },
  },
  {
    ...unused,
    ticketId: 3,
    ticketName: '9.9 元洗车',
    ticketType: '50',
    ticketParam1: 9.9,
    ticketSetEndTime: Date.now() + day,
  },
  { ...unused, ticketId: 4, ticketName: '免费吸尘一次', ticketType: '40', useType: 2 },
  { ...unused, ticketId: 5, usableStatus: 0, unusableList: [{ msg: '未到使用时间' }, { msg: '本站点不可用' }] },
  { ...unused, ticketId: 6, usableStatus: 0, screenType: 13, factoryName: '钱江新城站' },
  { ...unused, ticketId: 7, ticketStatus: 1 },
  { ...unused, ticketId: 8, ticketStatus: 2 },
  { ...unused, ticketId: 9, ticketStatus: 3, ticketSetEndTime: Date.now() - day },
  {
    thirdTicketType: 1,
    qrCode: 'P1',
    typeName: '加油站专用',
    discountType: 1,
    money: 10,
    full: 30,
    regionName: '浙江',
    startTime: '2026-01-01 00:00:00',
    endTime: '2030-12-31 23:59:59',
    usableStatus: 0,
  },
  {
    thirdTicketType: 1,
    qrCode: 'P2',
    typeName: '银行专用',
    discountType: 2,
    money: 0,
    usableStatus: 1,
    ticketStatus: 0,
  },
]

/**
 * Converted once on import, so the objects stay the same between renders and a chosen coupon can
 * still be found by identity.
 */
const coupons = sent.map(coupon)

export const config = { background: '#f5f5f5' }

export default function Coupons() {
  const [choosing, setChoosing] = useState(false)
  // Undefined until a card is clicked. The choice is kept when `choosing` is switched off and on
  // again.
  const [current, choose] = useState<Coupon>()
  return (
    <div style={{ padding: 12 }}>
      <button type="button" style={{ height: 44 }} onClick={() => setChoosing(!choosing)}>
        {choosing ? '我的优惠券' : '选择优惠券'}
      </button>
      {coupons.map(coupon => (
        <CouponCard
          key={idOf(coupon)}
          coupon={coupon}
          linkAddress="/pages/index/index?index=0"
          isCheckType={choosing}
          currentCoupon={current}
          click={() => choose(coupon)}
          onUnline={() => showToast('核销码')}
        />
      ))}
    </div>
  )
}
