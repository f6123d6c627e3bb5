/*
 * Holds what each machine sells and at what price. Machines that sell modes take price and
 * duration from the mode, the others multiply a rate by the minutes. The routes and the returned
 * functions read the same `offers` at each call, so a change to an offer shows at once everywhere.
 * Plate and oil prices are worked out on top of the full price.
 */
import type { Hono } from 'hono'
import type { SentInBayMode, SentInBayStep } from '../../src/api/inBayMachines'
import type { SentWashMode } from '../../src/api/machineInfo'
import type { OrderItem } from '../../src/api/orderContent'
import { enum_micro_pay } from '../../src/constants/payment'
import { enum_wash_model, enum_wash_sku } from '../../src/constants/products'
import { guidedModes } from '../machines/guidedModes'
import type { Machine, Machines } from '../machines/machines'
import { answer } from '../service/envelope'
import { findWashMode, sellsModes, washModes } from './washModes'

interface Offer {
  /** In yuan for a minute. */
  rate: number
  /** The minutes that are sold together; 1 unless given. */
  unit?: number
  /**
   * The time proposed to the driver, sent as both `carWashTime` and `washSetDefaultTime`.
   */
  minutes: number
  limit: number
  isFree?: boolean
  /** The wash is cheaper for a car whose plate is known. */
  byPlate?: boolean
  extension?: ExtensionOffer
}

interface ExtensionOffer {
  minutes: number
  /** In yuan. */
  price: number
  /** The driver's rights lower the price to this part of it, such as 0.8. Empty without such a right. */
  rate: string
}

/**
 * A function, so that each machine gets an object of its own and changing one extension leaves the
 * others as they are.
 */
const tenMinutes = (): ExtensionOffer => ({ minutes: 10, price: 5, rate: '' })

/**
 * The zero rate has no effect on a machine that sells modes, because `priceOf` then takes the
 * price from the mode.
 */
const oneWash = (): Offer => ({ rate: 0, minutes: 1, limit: 1 })

const firstOffers = (): Record<string, Offer> => ({
  '3001': { rate: 1.5, minutes: 20, limit: 60, extension: tenMinutes() },
  '3002': { rate: 1.25, minutes: 20, limit: 60, extension: tenMinutes() },
  '3003': { rate: 1.2, minutes: 25, limit: 60 },
  '3101': { rate: 0.8, unit: 10, minutes: 15, limit: 60 },
  '3102': { rate: 0.9, unit: 10, minutes: 20, limit: 60 },
  '3103': { rate: 1, unit: 5, minutes: 15, limit: 48 },
  '3201': { rate: 1.2, minutes: 15, limit: 45 },
  '3202': { rate: 1.3, minutes: 15, limit: 45 },
  '3301': oneWash(),
  '3401': oneWash(),
})

/** Scan, rinse, foam, rinse, dry, done. */
const ROBOT_STEPS = ['4', '5', '1', '2', '6', '7']

/**
 * Step ids are the mode's id with one digit added, 5590 to 5595 for mode 559. They stay distinct
 * between modes as long as there are at most ten steps.
 */
const robotMode = (id: number, modeName: string, modeIcon: string, carType: number): SentInBayMode => ({
  id,
  modeName,
  modeIcon,
  carType,
  checked: id === 559,
  steps: ROBOT_STEPS.map((stepType, index): SentInBayStep => ({ id: id * 10 + index, stepType })),
})

const robotModes = [
  robotMode(559, '轿车', 'sedan', 1),
  robotMode(560, 'SUV', 'suv', 2),
  robotMode(561, 'MPV/商务', 'mpv', 3),
]

const PLATE_RATE = 0.6
/**
 * Rounds to cents: 19.9 yuan becomes 11.94.
 */
const offered = (price: unknown) => Math.round(Number(price) * PLATE_RATE * 100) / 100

/**
 * `factoryPrice` keeps the full price, and the lower one travels beside it in `specPrice`.
 */
const cheaperByPlate = (mode: SentWashMode): SentWashMode => ({
  ...mode,
  specPrice: offered(mode.factoryPrice),
  payType: enum_micro_pay.ACTIVITY_OFFER,
})

/**
 * Takes off 4 yuan but stops at 0, so 25 becomes 21 and 3 becomes 0.
 */
const oilPrice = (price: unknown) => Math.max(0, Number(price) - 4)
/**
 * Replaces whatever the mode had in `washModelExtraAttributive`; the full price stays in
 * `factoryPrice`.
 */
const atOilPrice = (mode: SentWashMode): SentWashMode => ({
  ...mode,
  washModelExtraAttributive: JSON.stringify({ showPrice: oilPrice(mode.factoryPrice) }),
})

export function addWashGoods(app: Hono, { find }: Machines) {
  const offers = firstOffers()
  // Returns the stored offer and not a copy. The functions below read its fields directly, so
  // every machine passed to them needs an entry in `offers`.
  const offerOf = ({ deviceNo }: Machine) => offers[deviceNo]

  const rateOf = (machine: Machine) => (offerOf(machine).isFree ? 0 : offerOf(machine).rate)

  const goodsOf = (machine: Machine): SentWashMode => {
    const { unit = 1, minutes, limit, extension } = offerOf(machine)
    // The price of one unit, not of one minute: machine 3101 sells ten minutes together at 0.8
    // each, which makes 8 yuan.
    const price = Math.round(rateOf(machine) * unit * 100) / 100
    return {
      id: Number(enum_wash_sku.SKU_A0SELF),
      carWashMode: machine.kind === 'robot' ? '全智能洗车' : '自助洗车',
      carWashModeCode: enum_wash_model.MODEL_A0SELF,
      carWashContent: '冲水,泡沫,吸尘',
      carWashTime: minutes,
      // some stations send their prices as text
      factoryPrice: machine.kind === 'timed' ? String(price) : price,
      carWashUnitTime: unit,
      washSetDefaultTime: minutes,
      washTimeMaxLimit: limit,
      isDefault: 1,
      washModelExtraAttributive: JSON.stringify(
        extension && { delayUnitDuration: String(extension.minutes), delayUnitPrice: String(extension.price) },
      ),
    }
  }
  /** In yuan. */
  const priceOf = (machine: Machine, minutes: number, skuId?: unknown) =>
    sellsModes(machine)
      ? Number(offerOf(machine).isFree ? 0 : (findWashMode(skuId)?.factoryPrice ?? Number.NaN))
      : Math.round(rateOf(machine) * minutes * 100) / 100
  const isPrice = (machine: Machine, price: unknown, minutes: number, skuId?: unknown) => {
    // An unknown mode makes this NaN. NaN equals nothing, also after `oilPrice`, so no price is
    // accepted for it.
    const full = priceOf(machine, minutes, skuId)
    return Number(price) === full || (!!machine.partner?.startsWith('oil') && Number(price) === oilPrice(full))
  }
  // The amount saved and not the price to pay: a wash of 25 yuan costs 15 with a known plate, so
  // this gives 10.
  const offerOn = (machine: Machine, price: number) => (offerOf(machine).byPlate ? price - offered(price) : 0)
  // A mode brings its own duration, while for other goods `count` is the minutes bought, so 20
  // gives 1200 seconds.
  const secondsOf = (machine: Machine, { skuId, count }: Partial<OrderItem>) =>
    60 * Number(sellsModes(machine) ? findWashMode(skuId)?.carWashTime : count)
  const modeOf = (id: unknown) => robotModes.find(mode => String(mode.id) === String(id))

  app.get('/factory/goods/listToC', context => {
    const machine = find(context.req.query('deviceNo'))
    if (!machine) return answer(context)
    if (!sellsModes(machine)) return answer(context, { goodsSkuVOs: [goodsOf(machine)] })
    const modes = washModes(offerOf(machine).isFree)
    // The lower price needs both an offer by plate and a car named in the query.
    const isOffered = offerOf(machine).byPlate && !!context.req.query('autoBrand')
    const sold = machine.partner?.startsWith('oil') ? modes.map(atOilPrice) : modes
    // Both price changes can apply to the same mode, since they write to different fields.
    return answer(context, { goodsSkuVOs: isOffered ? sold.map(cheaperByPlate) : sold })
  })
  app.get('/factory/spec/offer/getdFactoryInsderAutoNoFlag', context => {
    const machine = find(context.req.query('deviceNo'))
    return answer(context, !!machine && !!offerOf(machine).byPlate)
  })
  app.get('/goods/sku/list', context => {
    const mode = findWashMode(context.req.query('skuIds'))
    return answer(context, mode ? [mode] : null)
  })
  app.get('/factory/goods/getA0GoodsByDeviceNo', context => {
    const machine = find(context.req.query('deviceNo'))
    return answer(context, machine ? goodsOf(machine) : null)
  })
  app.get('/washorder/washCarA0/queryModeList', context => {
    const kind = find(context.req.query('deviceNo'))?.kind
    // Without a machine the key is the text "undefined", which matches neither entry and gives
    // null.
    return answer(context, { robot: robotModes, guided: guidedModes }[String(kind)] ?? null)
  })
  app.get('/washorder/washCarA0/querySelfMode', context => {
    const mode = modeOf(context.req.query('modeId'))
    return answer(context, mode ? { steps: mode.steps } : null)
  })

  return { offerOf, offerOn, goodsOf, priceOf, isPrice, secondsOf, modeOf, robotSteps: ROBOT_STEPS }
}

export type WashGoods = ReturnType<typeof addWashGoods>
