import type { enum_product_type } from '@/constants/mall'
import { get } from './endpoint'
import { asSent, code, list, number, picture, reading, record, type Sent, text } from './readers'
import type { Id } from './records'

const monthlyCardItem = record({ picture, ticketName: text, produceNum: number })
export type SentMonthlyCardItem = Sent<typeof monthlyCardItem>
export type MonthlyCardItem = ReturnType<typeof monthlyCardItem>

/** The growth that leads to the next level; "max" at the top one. */
const growthGoal = (sent: number | string | null | undefined) => (sent === 'max' ? sent : number(sent))

const userVipInfo = record({
  /** What the member can spend. */
  currentPoint: number,
  currentLevel: number,
  currentLevelName: text,
  currentShowPoint: growthGoal,
  /** Growth still needed for the next level. */
  distancePoint: number,
  nextLevelName: text,
  vipProductCount: number,
  unclaimedVipProductCount: number,
  vipMonthlyCardInfo: list(monthlyCardItem),
})
export type SentUserVipInfo = Sent<typeof userVipInfo>
export type IUserVipInfo = ReturnType<typeof userVipInfo>

/** How the operator wants a level to look: colours, addresses of pictures and gradients as in a style sheet. */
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

const lookPictures = ['cardBg', 'cardTopBg', 'monthlyCardBg', 'homeImg'] as const

/** From JSON text; one that can't be read counts as none. */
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
  /** The member's own. */
  currentLevel: number,
  currentPoint: number,
  accumulateLevelPoint: number,
  showPoint: growthGoal,
  distancePoint: number,
  /** Growth that the level starts at. */
  distanceCurrentPoint: number,
  nextLevel: number,
  nextLevelName: text,
  vipCardConfig: levelLook,
  vipBannerUrl: picture,
  /** The level's monthly card. */
  skuId: asSent<Id | null | undefined>,
  price: number,
  productType: code<enum_product_type>(),
  vipMonthlyCardInfo: list(monthlyCardItem),
})
export type SentVipLevelInfo = Sent<typeof vipLevelInfo>
export type IVipLevelInfo = ReturnType<typeof vipLevelInfo>

const levelRight = record({
  id: asSent<Id>,
  /** The first level that has it. */
  level: number,
  name: text,
  validIcon: picture,
  invalidIcon: picture,
  useDescription: text,
  useRule: text,
})
export type SentLevelRight = Sent<typeof levelRight>
export type ILevelRight = ReturnType<typeof levelRight>

/** Joined by ",". */
const amounts = (sent: number | string | null | undefined) =>
  text(sent)
    .split(',')
    .flatMap(amount => number(amount) ?? [])

/** How points pay for a wash. */
const pointPayBase = record({
  /** Points in one unit; fewer pay nothing. */
  baseNum: number,
  /** Yuan for a point. */
  payRate: number,
  /** Amounts of points that a payment may take. */
  payStep: amounts,
})
export type SentPointPayBase = Sent<typeof pointPayBase>
export type PointPayBase = ReturnType<typeof pointPayBase>

export const getUserVipInfo = reading(get<void, SentUserVipInfo | null>('/point/pointLevel/vipInfo'), userVipInfo)

export const getVipInfoList = reading(
  get<void, SentVipLevelInfo[] | null>('/point/pointLevel/vipInfos'),
  list(vipLevelInfo),
)

/** The rights of all levels. */
export const getVipRightsApi = reading(
  get<void, SentLevelRight[] | null>('/point/pointLevelConfig/listToC'),
  list(levelRight),
)

export const getPointPayBaseApi = reading(
  get<void, SentPointPayBase | null>('/point/pointLevel/pointUsageRules'),
  pointPayBase,
)

/** Gives the member the coupons that are due. */
export const autoSaveTicketApi = get('/point/ticketLog/autoSaveTicket')
