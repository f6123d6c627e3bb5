import type { ITicket } from '../../src/api/coupons'
import { enum_product_type } from '../../src/constants/mall'
import { enum_wash_model } from '../../src/constants/products'
import { issue } from '../coupons/sampleCoupons'
import { CouponKind, washCoupon } from '../coupons/washCoupons'
import { levels } from '../people/levels'
import { productPicture } from './productPictures'
import type { Products } from './products'

const Shelf = { monthlyCards: 6, washesForPoints: 7, club: 8 }

const washOnly = { washModelList: [enum_wash_model.MODEL_A0SELF] }
const byHand = { typeName: '礼品券', ticketType: '40', useType: 2, washModelList: undefined }

/** What the club's market offers, and the coupon that stands for it. */
export const clubGoods = [
  {
    skuId: 8101,
    productName: '5 元自助洗车券',
    point: 50,
    scene: 'selfWash',
    coupon: { ticketName: '5 元自助洗车券', ticketType: '20', ticketParam1: 5, ...washOnly },
  },
  {
    skuId: 8102,
    productName: '机器人洗车 8 折券',
    point: 80,
    scene: 'robot',
    coupon: { ticketName: '机器人洗车 8 折券', ticketType: '30', ticketParam1: 0.2, ...washOnly },
  },
  {
    skuId: 8103,
    productName: '车载香氛',
    point: 360,
    scene: 'scent',
    coupon: { ticketName: '车载香氛兑换券', ...byHand },
  },
  {
    skuId: 8104,
    productName: '加厚擦车巾 3 条装',
    point: 180,
    scene: 'towel',
    coupon: { ticketName: '擦车巾兑换券', ...byHand },
  },
  {
    skuId: 8105,
    productName: '车内吸尘 15 分钟',
    point: 60,
    scene: 'vacuum',
    coupon: { ticketName: '车内吸尘券', ...byHand },
  },
  {
    skuId: 8106,
    productName: '无骨雨刮一对',
    point: 1600,
    scene: 'wiper',
    coupon: { ticketName: '雨刮兑换券', ...byHand },
  },
] satisfies { skuId: number; productName: string; point: number; scene: string; coupon: ITicket }[]

/** Monthly cards, and what members get for their points. */
export function addClubProducts(products: Products, couponsOf: (userId: number) => ITicket[]) {
  const give =
    (name: string, kind: number, value: number, each = 1) =>
    ({ userId }: { userId: number }, count: number) => {
      for (let left = count * each; left > 0; left--) couponsOf(userId).push(washCoupon(userId, name, kind, value))
    }

  levels.forEach(({ name, monthlyCard }, index) => {
    if (!monthlyCard) return
    const [wash, dry] = monthlyCard.coupons
    products.add(
      {
        skuId: 6100 + index,
        productCode: `MONTH${index + 1}`,
        productName: `${name}专享月卡`,
        productType: enum_product_type.monthly,
        platformType: Shelf.monthlyCards,
        cash: monthlyCard.price,
        pictureUrl: `/carwash/v4/vip/banner-${index + 1}.svg`,
      },
      (order, count) => {
        give(wash.ticketName, CouponKind.off, 5, wash.produceNum)(order, count)
        give(dry.ticketName, CouponKind.off, 2, dry.produceNum)(order, count)
      },
    )
  })

  const washes = [
    { skuId: 7101, productName: '自助洗车 1 次', point: 200, cash: 0, value: 15, scene: 'selfWash' },
    { skuId: 7102, productName: '机器人快洗 1 次', point: 300, cash: 0, value: 20, scene: 'robot' },
    { skuId: 7103, productName: '水蜡精洗 1 次', point: 300, cash: 9.9, value: 30, scene: 'wax' },
    { skuId: 7104, productName: '内饰精洗 1 次', point: 5000, cash: 0, value: 80, scene: 'interior' },
  ]
  for (const { value, scene, ...wash } of washes)
    products.add(
      {
        ...wash,
        productCode: `WASH${wash.skuId}`,
        platformType: Shelf.washesForPoints,
        pictureUrl: productPicture(scene),
      },
      give(`${wash.productName.split(' ')[0]}券`, CouponKind.off, value),
    )

  for (const { scene, coupon, ...good } of clubGoods)
    products.add(
      {
        ...good,
        productCode: `CLUB${good.skuId}`,
        platformType: Shelf.club,
        pictureUrl: productPicture(scene),
      },
      ({ userId }, count) => {
        for (let left = count; left > 0; left--) couponsOf(userId).push(issue(coupon))
      },
    )
}
