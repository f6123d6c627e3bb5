import type { IRefuelStation, NewRefuelOrder } from '@/api/refuelling'
import type { IRefuelHabit, IRefuelVehicle } from '@/api/refuelVehicles'
import { transFenToYuan, transYuanToFen } from '@/utils/money'

export const Cover = { self: '1', robot: '2' } as const
export const Pay = { card: '2', phone: '3' } as const

/** Yuan to tap on; or another amount, or as much as goes in. */
export const AMOUNTS = ['100', '200', '300', '500']
export const OTHER = 'other'
export const FULL = 'full'

export const LEAST = 10
export const MOST = 1000

/** How the driver wants to be refuelled; an empty text takes a choice back. */
export interface Wishes {
  cover?: string
  pay?: string
  grade?: string
  /** One of the amounts above. */
  amount?: string
  /** Yuan, for another amount. */
  custom?: string
}

/** What the lane and the car allow. */
export interface Conditions {
  lane?: Partial<IRefuelStation>
  vehicle?: IRefuelVehicle
  grades: string[]
}

const isSet = (value: unknown) => value != null && value !== '' && value !== 'null'

export const takesPhone = (lane?: Partial<IRefuelStation>) => String(lane?.oilPayTypeList ?? '').includes(Pay.phone)

/** What the driver can't choose, and why. */
export function coverLimits({ lane, vehicle }: Conditions) {
  const car = String(vehicle?.carAdaptationType)
  const isUnfit = String(lane?.adaptiveStatus) === '2'
  const isSelfHour = String(lane?.semiAutomaticSwitch) === '2'
  return {
    /** The robot can't refuel this car at all. */
    isUnfit: isUnfit || car === '1',
    self: car === '1',
    robot: isUnfit || isSelfHour || car === '1' || car === '2',
    reason: isSelfHour ? '当前时段仅支持自己开盖' : '特殊车型不支持',
  }
}

function usualCover({ lane, vehicle }: Conditions, habit: IRefuelHabit) {
  const car = String(vehicle?.carAdaptationType)
  if (car === '2' || String(lane?.semiAutomaticSwitch) === '2') return Cover.self
  return car === '3' && isSet(habit.coverMode) ? habit.coverMode : Cover.robot
}

function usualPay({ lane }: Conditions, habit: IRefuelHabit) {
  const accepted = String(lane?.oilPayTypeList ?? '')
  if (isSet(habit.oilPayType) && accepted.includes(String(habit.oilPayType))) return String(habit.oilPayType)
  return takesPhone(lane) ? Pay.phone : accepted.split(',')[0] || Pay.card
}

function usualAmount({ oilType, oilAmount }: IRefuelHabit): Pick<Wishes, 'amount' | 'custom'> {
  if (String(oilType) === '2') return { amount: FULL }
  if (!isSet(oilType) || !isSet(oilAmount)) return {}
  const yuan = transFenToYuan(oilAmount)
  return AMOUNTS.includes(yuan) ? { amount: yuan } : { amount: OTHER, custom: yuan }
}

/** What holds: what the driver has tapped, else what they did last time, as far as lane and car allow it. */
export function settle(tapped: Wishes, conditions: Conditions, habit: IRefuelHabit): Wishes {
  const { lane, grades } = conditions
  const limits = coverLimits(conditions)
  const usual = usualCover(conditions, habit)
  const grade = String(habit.oilProductNum)
  return {
    ...usualAmount(habit),
    ...tapped,
    cover: tapped.cover && !(tapped.cover === Cover.robot && limits.robot) ? tapped.cover : usual,
    pay: tapped.pay === Pay.phone && !takesPhone(lane) ? Pay.card : (tapped.pay ?? usualPay(conditions, habit)),
    grade: tapped.grade ?? (grades.includes(grade) ? grade : ''),
  }
}

/** The amount as the service takes it; nothing while there is none. */
export function amountOf({ amount, custom }: Wishes): Pick<NewRefuelOrder, 'oilType' | 'oilAmount'> | undefined {
  if (amount === FULL) return { oilType: '2', oilAmount: transYuanToFen(MOST) }
  const yuan = Number(amount === OTHER ? custom : amount)
  return yuan >= LEAST && yuan <= MOST ? { oilType: '1', oilAmount: transYuanToFen(yuan) } : undefined
}

/** What is still to be chosen before an order. */
export function missingOf(wishes: Wishes) {
  if (!wishes.grade) return '请先选择油品号'
  return wishes.pay !== Pay.card && !amountOf(wishes) ? '请先选择加油金额' : undefined
}

/** What somebody types as yuan, to the cent and within what one order may cost. */
export function readYuan(text: string) {
  const [yuan = ''] = text.match(/^\d*(\.\d{0,2})?/) ?? []
  return Number(yuan) > MOST ? { yuan: String(MOST), isTooMuch: true } : { yuan, isTooMuch: false }
}

export type HandStep = 'card' | 'cover'

/** What is left for the driver to do outside the car. */
export const handSteps = ({ cover, pay }: Wishes): HandStep[] => [
  ...(pay === Pay.card ? (['card'] as const) : []),
  ...(cover === Cover.self ? (['cover'] as const) : []),
]
