/*
 * Reads a member's level and growth, the looks and rights of the levels, and the rules for paying
 * with points. Plain fields use the common readers; `growthGoal`, `levelLook` and `amounts` deal
 * with fields that come as a word, as JSON text or as a list in one text. The member's own record
 * and the list of levels share `growthGoal` and `monthlyCardItem`, so a change to either reaches
 * both answers.
 */
import type { enum_product_type } from '@/constants/mall'
import { get } from './endpoint'
import { asSent, code, list, number, picture, reading, record, type Sent, text } from './readers'
import type { Id } from './records'

/**
 * The field `picture` is read by the reader of the same name, so the import can't be renamed
 * alone.
 */
const monthlyCardItem = record({ picture, ticketName: text, produceNum: number })
export type SentMonthlyCardItem = Sent<typeof monthlyCardItem>
export type MonthlyCardItem = ReturnType<typeof monthlyCardItem>

/** The growth that the next level needs; "max" at the highest level. */
const growthGoal = (sent: number | string | null | undefined) => (sent === 'max' ? sent : number(sent))

/**
 * A number that isn't sent is undefined, not 0, and `currentShowPoint` can be "max": test both
 * before calculating a progress from them.
 */
const userVipInfo = record({
  currentPoint: number,
  currentLevel: number,
  currentLevelName: text,
  currentShowPoint: growthGoal,
  distancePoint: number,
  nextLevelName: text,
  vipProductCount: number,
  unclaimedVipProductCount: number,
  vipMonthlyCardInfo: list(monthlyCardItem),
})
export type SentUserVipInfo = Sent<typeof userVipInfo>
export type IUserVipInfo = ReturnType<typeof userVipInfo>

export interface LevelLook {
  color?: string
  cardBg?: string
  cardTagBg?: string
  cardTagColor?: string
  cardProgressGradient?: string
  cardTopBg?: string
  topGradient?: string
  monthlyCardBg?: string
  btnColor?: string
  cardBtnBg?: string
  cardBtnColor?: string
  homeImg?: string
}

/**
 * Only these fields of a look are completed as pictures. A further picture field has to be added
 * here, or it stays as it was sent.
 */
const lookPictures = ['cardBg', 'cardTopBg', 'monthlyCardBg', 'homeImg'] as const

/**
 * The look comes as JSON text. Null, empty text, the text "null" and broken JSON all give an empty
 * look, so one bad level doesn't spoil the whole list. For example, '{"color":"#fff"}' gives a
 * look with just that color.
 */
function levelLook(sent: string | null | undefined): LevelLook {
  try {
    const look: LevelLook = JSON.parse(sent || '{}') ?? {}
    for (const name of lookPictures) if (look[name]) look[name] = picture(look[name])
    return look
  } catch {
    return {}
  }
}

const vipLevelInfo = record({
  level: number,
  vipName: text,
  currentLevel: number,
  currentPoint: number,
  accumulateLevelPoint: number,
  showPoint: growthGoal,
  distancePoint: number,
  distanceCurrentPoint: number,
  nextLevel: number,
  nextLevelName: text,
  vipCardConfig: levelLook,
  vipBannerUrl: picture,
  /** This and the next fields belong to the level's monthly card. */
  skuId: asSent<Id | null | undefined>,
  price: number,
  productType: code<enum_product_type>(),
  vipMonthlyCardInfo: list(monthlyCardItem),
})
export type SentVipLevelInfo = Sent<typeof vipLevelInfo>
export type IVipLevelInfo = ReturnType<typeof vipLevelInfo>

const levelRight = record({
  id: asSent<Id>,
  level: number,
  name: text,
  validIcon: picture,
  invalidIcon: picture,
  useDescription: text,
  useRule: text,
})
export type SentLevelRight = Sent<typeof levelRight>
export type ILevelRight = ReturnType<typeof levelRight>

/**
 * Splits a text such as "100,x,500" and drops what isn't a number, which gives [100, 500]. Null
 * becomes empty text, whose single empty part is dropped too, so the result is an empty list. `??`
 * keeps an amount of 0.
 */
const amounts = (sent: number | string | null | undefined) =>
  text(sent)
    .split(',')
    .flatMap(amount => number(amount) ?? [])

/**
 * `baseNum` is undefined if it isn't sent, and calculating with it then gives NaN.
 */
const pointPayBase = record({
  /** Points are spent in multiples of this number. */
  baseNum: number,
  payRate: number,
  payStep: amounts,
})
export type SentPointPayBase = Sent<typeof pointPayBase>
export type PointPayBase = ReturnType<typeof pointPayBase>

export const getUserVipInfo = reading(get<void, SentUserVipInfo | null>('/point/pointLevel/vipInfo'), userVipInfo)

/**
 * Null reads as an empty list here, while a refused call has null as its data.
 */
export const getVipInfoList = reading(
  get<void, SentVipLevelInfo[] | null>('/point/pointLevel/vipInfos'),
  list(vipLevelInfo),
)

export const getVipRightsApi = reading(
  get<void, SentLevelRight[] | null>('/point/pointLevelConfig/listToC'),
  list(levelRight),
)

export const getPointPayBaseApi = reading(
  get<void, SentPointPayBase | null>('/point/pointLevel/pointUsageRules'),
  pointPayBase,
)

/**
 * Has no reader, so callers get the answer's data as it was sent.
 */
export const autoSaveTicketApi = get('/point/ticketLog/autoSaveTicket')
