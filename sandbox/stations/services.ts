/*
 * Holds the wash services and picks the ones a station offers from its id alone, so the same
 * station has the same offer in each reply.
 */
import type { SentStationService } from '../../src/api/stations'
import { enum_wash_model } from '../../src/constants/products'
import type { Station } from './sites'

const { MODEL_FAST, MODEL_REGULAR, MODEL_BETTER, MODEL_A0SELF } = enum_wash_model

const memberDiscount = { name: '会员优惠', discountPrice: 3 }
const firstWash = { name: '新客立减', discountPrice: 2.5 }

/**
 * The remaining price is the factory price less the listed discounts: 25 - 3 - 2.5 = 19.5 and 38 -
 * 3 = 35.
 */
const services: SentStationService[] = [
  {
    id: 330,
    carWashMode: '极速快洗',
    carWashModeCode: MODEL_FAST,
    carWashTime: 5,
    carWashContent: '高压预冲,泡沫,冲净,风干',
    factoryPrice: 20,
    remainPrice: 20,
  },
  {
    id: 329,
    // without a name of its own, the service is shown under the name of its mode
    carWashMode: '',
    carWashModeCode: MODEL_REGULAR,
    carWashTime: '8',
    carWashContent: '高压预冲,泡沫,刷洗,冲净,风干',
    factoryPrice: 25,
    remainPrice: 19.5,
    discountDetailList: [memberDiscount, firstWash, { name: '', discountPrice: 0 }],
  },
  {
    id: 333,
    carWashMode: '水蜡精洗',
    carWashModeCode: MODEL_BETTER,
    carWashTime: 12,
    carWashContent: '高压预冲,双重泡沫,刷洗,水蜡,风干',
    factoryPrice: 38,
    remainPrice: 35,
    discountDetailList: [memberDiscount],
  },
]

const selfService: SentStationService = {
  id: 505,
  carWashMode: '自助洗车',
  carWashModeCode: MODEL_A0SELF,
  carWashContent: '冲水,泡沫,吸尘',
  factoryPrice: 1.2,
  remainPrice: 1.2,
}

/**
 * The first test wins: 111 is divisible by 3, but 111 % 7 = 6, so it has self-service only. 102
 * gets all four services. Others receive the shared array itself, so callers mustn't change it.
 */
export const servicesOf = ({ id }: Station) => {
  if (id % 7 === 6) return [selfService]
  return id % 3 === 0 ? [...services, selfService] : services
}
