/*
 * Holds the data of the mall's goods: a fixed list of rights, and a function that builds the
 * coupon packages anew at each call. Small helpers make parts of coupons that the packages spread
 * together, where a later key replaces an earlier one. Cash amounts are in yuan, and a cash, point
 * or price value left out here becomes 0 when the product is added to the stock.
 */
import { enum_wash_model } from '../../src/constants/products'
import type { Ticket } from '../coupons/ticket'
import { dateText, endOfDay, startOfDay } from '../service/dates'
import { pictureOf } from './goodsPictures'

const { MODEL_FAST, MODEL_BETTER } = enum_wash_model

/**
 * Covers whole days, from the start of today to the end of the day that lies the given number of
 * days ahead.
 */
const lasting = (days: number) => ({
  takeEffectTime: startOfDay(0),
  invalidTime: endOfDay(days),
})

/**
 * The wash model is just a default. A coupon that spreads this can replace it afterwards, as
 * package 9106 does with MODEL_BETTER.
 */
const free = (ticketName: string, days: number): Ticket => ({
  ticketName,
  ticketType: '40',
  washModelList: [MODEL_FAST],
  ...lasting(days),
})
/**
 * This is a fragment to spread over the result of free, which supplies the name and the dates that
 * are absent here. It must come second if its keys are to win.
 */
const only = (factoryName: string): Ticket => ({ screenType: 13, factoryName })

/**
 * A productCode must begin with the kind as a number, followed by a dash, because registration and
 * the sample orders split it there: '2-SELF' gives 2, but 'SELF-2' would give NaN. extend1 is the
 * number of days as text and is converted on delivery.
 */
export const rights = [
  {
    skuId: 9001,
    productCode: '1-MONTH',
    productName: '【畅洗】月卡',
    productDesc: '30 天内每天一次，绑定一辆车',
    cash: 99,
    price: 159,
    extend1: '30',
    ...pictureOf('unlimited'),
  },
  {
    skuId: 9002,
    productCode: '2-SELF',
    productName: '自助洗季卡',
    productDesc: '自助洗车 8 折，不限车辆',
    cash: 29.9,
    price: 45,
    extend1: '90',
    ...pictureOf('selfService'),
  },
  {
    skuId: 9003,
    productCode: '3-PLATE',
    productName: '社区畅洗卡',
    productDesc: '自助洗专用，家门口随到随洗',
    cash: 68,
    price: 98,
    extend1: '30',
    ...pictureOf('community'),
  },
  {
    skuId: 9005,
    productCode: '5-XIXI',
    productName: '西溪里自助洗会员年卡',
    productDesc: '天天免费洗，一卡双车用',
    tenantId: '2000005',
    tenantName: '西溪里',
    cash: 365,
    price: 599,
    extend1: '365',
    ...pictureOf('merchant'),
  },
]

/** A function, because the coupons' dates count from the moment of the call. */
export const packages = () => [
  {
    skuId: 9101,
    productCode: 'PACK9101',
    productName: '快洗 3 次卡包',
    productDesc: '90 天内全部站点可用',
    cash: 49.9,
    price: 75,
    ...pictureOf('threeWashes'),
    coupons: [free('免费快洗券', 90), free('免费快洗券', 90), free('免费快洗券', 90)],
  },
  {
    skuId: 9102,
    productCode: 'PACK9102',
    productName: '【限时】精洗 8 折券',
    productDesc: '养护车漆正当时',
    cash: 4.9,
    price: 12,
    limitEndTime: dateText(Date.now() + 26 * 3_600_000),
    ...pictureOf('wax'),
    coupons: [
      {
        ticketName: '水蜡精洗 8 折券',
        ticketType: '30',
        ticketParam1: 0.2,
        washModelList: [MODEL_BETTER],
        ...lasting(30),
      },
    ],
  },
  {
    skuId: 9103,
    productCode: 'PACK9103',
    productName: '双站尝鲜礼包',
    productDesc: '两座新站各洗一次',
    cash: 19.9,
    price: 50,
    ...pictureOf('quick'),
    coupons: [
      { ...free('钱江新城站快洗券', 30), ...only('钱江新城站'), useTimeDTO: { startTime: '10:00', endTime: '17:00' } },
      { ...free('武林广场站快洗券', 30), ...only('武林广场站') },
    ],
  },
  {
    skuId: 9104,
    productCode: 'PACK9104',
    productName: '吸尘 15 分钟券',
    productDesc: '泡泡专享，洗完再吸尘',
    point: 120,
    ...pictureOf('vacuum'),
    coupons: [{ ticketName: '吸尘 15 分钟券', ticketType: '40', useType: 2, ...lasting(60) }],
  },
  {
    skuId: 9105,
    productCode: 'PACK9105',
    productName: '车载香氛兑换券',
    productDesc: '加一点钱，香气带回家',
    cash: 6.6,
    point: 100,
    price: 39,
    ...pictureOf('fragrance'),
    coupons: [{ ticketName: '车载香氛兑换券', ticketType: '40', useType: 2, ...lasting(60) }],
  },
  {
    skuId: 9106,
    productCode: 'PACK9106',
    productName: '黑金专享精洗券',
    productDesc: '免费水蜡精洗一次',
    cash: 9.9,
    price: 58,
    limitLevel: '5',
    ...pictureOf('wax'),
    coupons: [{ ...free('免费精洗券', 30), washModelList: [MODEL_BETTER] }],
  },
  {
    skuId: 9107,
    productCode: 'PACK9107',
    productName: '宁波开业快洗券',
    productDesc: '仅宁波东部新城站可用',
    cash: 1,
    price: 25,
    ...pictureOf('quick'),
    coupons: [{ ...free('宁波开业快洗券', 30), ...only('宁波东部新城站') }],
  },
]
