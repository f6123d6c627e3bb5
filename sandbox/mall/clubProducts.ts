import { enum_product_type, enum_shelf } from '../../src/constants/mall'
import { enum_wash_model } from '../../src/constants/products'
import { issue, valid } from '../coupons/sampleCoupons'
import type { Ticket } from '../coupons/ticket'
import { levels } from '../people/levels'
import type { Packages } from './packages'
import { productPicture } from './productPictures'
import type { Products } from './products'

const washOnly = { washModelList: [enum_wash_model.MODEL_A0SELF] }
const byHand = { typeName: '礼品券', ticketType: '40', useType: 2, washModelList: undefined }

const clubGoods = [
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
] satisfies { skuId: number; productName: string; point: number; scene: string; coupon: Ticket }[]

const washes = [
  { skuId: 7101, productName: '自助洗车 1 次', point: 200, scene: 'selfWash', worth: 15 },
  { skuId: 7102, productName: '机器人快洗 1 次', point: 300, scene: 'robot', worth: 20 },
  { skuId: 7103, productName: '水蜡精洗 1 次', point: 300, cash: 9.9, scene: 'wax', worth: 30 },
  { skuId: 7104, productName: '内饰精洗 1 次', point: 5000, scene: 'interior', worth: 80 },
]

const off = (ticketName: string, ticketParam1: number): Ticket => ({
  ticketName,
  ticketType: '20',
  ticketParam1,
  ...washOnly,
  ...valid(0, 30),
})

interface Parts {
  products: Products
  packages: Packages
  couponsOf: (userId: number) => Ticket[]
}

export function addClubProducts({ products, packages, couponsOf }: Parts) {
  function sell(product: Parameters<Products['add']>[0], coupons: Ticket[]) {
    packages.add(product.productCode, coupons)
    products.add(product, ({ userId }, count) => {
      for (let left = count; left > 0; left--) couponsOf(userId).push(...coupons.map(issue))
    })
  }

  levels.forEach(({ name, monthlyCard }, index) => {
    if (!monthlyCard) return
    const [wash, dry] = monthlyCard.coupons
    const product = {
      skuId: 6100 + index,
      productCode: `MONTH${index + 1}`,
      productName: `${name}专享月卡`,
      productType: enum_product_type.monthly,
      platformType: enum_shelf.monthlyCards,
      cash: monthlyCard.price,
      pictureUrl: `/carwash/v4/vip/goods-${index + 1}.svg`,
    }
    sell(product, [
      ...Array<Ticket>(wash.produceNum).fill(off(wash.ticketName, 5)),
      ...Array<Ticket>(dry.produceNum).fill(off(dry.ticketName, 2)),
    ])
  })
  for (const { worth, scene, ...wash } of washes)
    sell(
      {
        ...wash,
        productCode: `WASH${wash.skuId}`,
        platformType: enum_shelf.washesForPoints,
        pictureUrl: productPicture(scene),
      },
      [off(`${wash.productName.split(' ')[0]}券`, worth)],
    )
  for (const { scene, coupon, ...good } of clubGoods)
    sell(
      { ...good, productCode: `CLUB${good.skuId}`, platformType: enum_shelf.club, pictureUrl: productPicture(scene) },
      [coupon],
    )
}
