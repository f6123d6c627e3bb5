/*
 * Holds the rules for an order's choices as pure functions without state. settle turns taps,
 * conditions and habit into one set of wishes, with coverLimits saying which covers are barred.
 * From that set, handSteps derives what the driver must do by hand, missingOf what is still to be
 * chosen, and amountOf the amount to send.
 */
import type { IRefuelStation, NewRefuelOrder } from '@/api/refuelling'
import type { IRefuelHabit, IRefuelVehicle } from '@/api/refuelVehicles'
import { CarFit, Cover, CoverHours, LaneCheck, OilPay, OilType } from '@/constants/refuelling'
import { priceText } from '@/utils/money'

/** In yuan. */
export const AMOUNTS = [100, 200, 300, 500]
export const OTHER = 'other'
export const FULL = 'full'

export const LEAST = 10
export const MOST = 1000

/** An empty text means that the driver has taken a choice back. */
export interface Wishes {
  cover?: Cover
  pay?: OilPay
  grade?: string
  /**
   * A number is one of the fixed sums; OTHER means that the sum is the text in custom.
   */
  amount?: number | typeof OTHER | typeof FULL
  custom?: string
}

export interface Conditions {
  lane?: Partial<IRefuelStation>
  vehicle?: Partial<IRefuelVehicle>
  grades: string[]
}

export const takesPhone = (lane?: Partial<IRefuelStation>) => !!lane?.oilPayTypeList?.includes(OilPay.phone)

export function coverLimits({ lane, vehicle }: Conditions) {
  const car = vehicle?.carAdaptationType
  const isUnfit = lane?.adaptiveStatus === LaneCheck.wrong
  const isSelfHour = lane?.semiAutomaticSwitch === CoverHours.self
  // reason is filled even when nothing is barred, so it has a meaning only beside a limit that is
  // true. If both the hour and the car stand in the way, it names the hour.
  return {
    /** The robot can't refuel this car at all. */
    isUnfit: isUnfit || car === CarFit.none,
    self: car === CarFit.none,
    robot: isUnfit || isSelfHour || car === CarFit.none || car === CarFit.withoutCover,
    reason: isSelfHour ? '当前时段仅支持自己开盖' : '特殊车型不支持',
  }
}

/**
 * The cover of last time counts just for a car whose fit is CarFit.whole. An unknown car gets the
 * robot, unless the lane is in its self-service hours.
 */
function usualCover({ lane, vehicle }: Conditions, habit: IRefuelHabit) {
  const car = vehicle?.carAdaptationType
  if (car === CarFit.withoutCover || lane?.semiAutomaticSwitch === CoverHours.self) return Cover.self
  return (car === CarFit.whole && habit.coverMode) || Cover.robot
}

function usualPay({ lane }: Conditions, habit: IRefuelHabit) {
  if (habit.oilPayType && lane?.oilPayTypeList?.includes(habit.oilPayType)) return habit.oilPayType
  return takesPhone(lane) ? OilPay.phone : OilPay.card
}

/**
 * 200 gives { amount: 200 }, and 150.5 gives OTHER with the text in custom. A habit without a type
 * or an amount leaves the choice open.
 */
function usualAmount({ oilType, oilAmount }: IRefuelHabit): Pick<Wishes, 'amount' | 'custom'> {
  if (oilType === OilType.full) return { amount: FULL }
  if (!oilType || oilAmount === undefined) return {}
  return AMOUNTS.includes(oilAmount) ? { amount: oilAmount } : { amount: OTHER, custom: priceText(oilAmount) }
}

/** What the driver has tapped counts first, then the choices of last time, as far as lane and car allow them. */
export function settle(tapped: Wishes, conditions: Conditions, habit: IRefuelHabit): Wishes {
  const { lane, grades } = conditions
  const limits = coverLimits(conditions)
  const usual = usualCover(conditions, habit)
  const { oilProductNum: grade = '' } = habit
  // The order of the spreads matters: taps replace the usual amount, and the three checked fields
  // replace the taps. If the habit was 150.5 and 200 is tapped, custom keeps its old text, which
  // amountOf then ignores.
  return {
    ...usualAmount(habit),
    ...tapped,
    cover: tapped.cover && !(tapped.cover === Cover.robot && limits.robot) ? tapped.cover : usual,
    pay: tapped.pay === OilPay.phone && !takesPhone(lane) ? OilPay.card : (tapped.pay ?? usualPay(conditions, habit)),
    grade: tapped.grade ?? (grades.includes(grade) ? grade : ''),
  }
}

export function amountOf({ amount, custom }: Wishes): Pick<NewRefuelOrder, 'oilType' | 'oilAmount'> | undefined {
  if (amount === FULL) return { oilType: OilType.full, oilAmount: MOST }
  const yuan = Number(amount === OTHER ? custom : amount)
  // A missing amount or unreadable text becomes NaN, which fails both comparisons and so gives
  // undefined.
  return yuan >= LEAST && yuan <= MOST ? { oilType: OilType.amount, oilAmount: yuan } : undefined
}

export function missingOf(wishes: Wishes) {
  if (!wishes.grade) return '请先选择油品号'
  return wishes.pay !== OilPay.card && !amountOf(wishes) ? '请先选择加油金额' : undefined
}

/** Keeps two decimals, and not more than one order may cost. */
export function readYuan(text: string) {
  // The pattern matches any text, if need be with nothing: 'abc' gives ''. '12.' stays as it is,
  // so that the driver can go on typing decimals.
  const [yuan = ''] = text.match(/^\d*(\.\d{0,2})?/) ?? []
  return Number(yuan) > MOST ? { yuan: String(MOST), isTooMuch: true } : { yuan, isTooMuch: false }
}

export type HandStep = 'card' | 'cover'

export const handSteps = ({ cover, pay }: Wishes): HandStep[] => [
  ...(pay === OilPay.card ? (['card'] as const) : []),
  ...(cover === Cover.self ? (['cover'] as const) : []),
]
