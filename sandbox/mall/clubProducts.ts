import type { ITicket } from '../../src/api/coupons'
import { enum_product_type } from '../../src/constants/mall'
import { CouponKind, washCoupon } from '../coupons/washCoupons'
import { levels } from '../people/levels'
import type { Products } from './products'

const Shelf = { monthlyCards: 6, washesForPoints: 7, club: 8 }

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
    { skuId: 7101, productName: '自助洗车 1 次', point: 200, cash: 0, value: 15 },
    { skuId: 7102, productName: '机器人快洗 1 次', point: 300, cash: 0, value: 20 },
    { skuId: 7103, productName: '水蜡精洗 1 次', point: 300, cash: 9.9, value: 30 },
    { skuId: 7104, productName: '内饰精洗 1 次', point: 5000, cash: 0, value: 80 },
  ]
  for (const { value, ...wash } of washes)
    products.add(
      {
        ...wash,
        productCode: `WASH${wash.skuId}`,
        platformType: Shelf.washesForPoints,
        pictureUrl: `/mall/products/${wash.skuId}.svg`,
      },
      give(`${wash.productName.split(' ')[0]}券`, CouponKind.off, value),
    )
}
