import { dataOf } from '@/api/answer'
import { getFactoryGoodsListAPI } from '@/api/machineInfo'
import type { WashMode } from '@/models/washMode'
import { round2 } from '@/utils/money'

const LEAST = 10
const MOST = 90
const STEP = 5

export interface BayTime {
  /** Minutes that `unitPrice` buys. */
  unit: number
  unitPrice: number
  /** Minutes that are preselected, and the most that can be bought at once. */
  preset: number
  most: number
  modes: [WashMode, ...WashMode[]]
}

/** In yuan. Half a unit of time costs half of its price. */
export const priceOf = ({ unit, unitPrice }: Pick<BayTime, 'unit' | 'unitPrice'>, minutes: number) =>
  round2((minutes / unit) * unitPrice)

export async function loadBayTime(deviceNo: string): Promise<BayTime> {
  const modes: WashMode[] = (await dataOf(getFactoryGoodsListAPI({ deviceNo })))?.goodsSkuVOs ?? []
  const [first, ...others] = modes
  const { carWashUnitTime: unit = 0, factoryPrice: unitPrice } = first ?? {}
  if (!first || !(unit > 0) || unitPrice === undefined) throw new Error('no price')
  const most = first.washTimeMaxLimit || MOST
  return { unit, unitPrice, preset: first.washSetDefaultTime || LEAST, most, modes: [first, ...others] }
}

export const within = ({ most }: Pick<BayTime, 'most'>, minutes: number) => Math.min(most, Math.max(LEAST, minutes))

/** Returns the new minutes, or a text for the driver if a limit is reached. */
export function stepMinutes(time: Pick<BayTime, 'most'>, minutes: number, direction: 1 | -1) {
  const next = within(time, minutes + direction * STEP)
  if (next !== minutes) return next
  return direction > 0 ? `最多选择${time.most}分钟` : `最少选择${LEAST}分钟`
}

export function washFor(time: BayTime, minutes: number): WashMode {
  return {
    ...time.modes[0],
    a0Price: time.unitPrice,
    factoryPrice: priceOf(time, minutes),
    washSetDefaultTime: minutes,
  }
}
