import { get } from './endpoint'
import { withPictures } from './pictures'
import type { Id, Numeric } from './records'

export interface MonthlyCardItem {
  picture?: string
  ticketName: string
  produceNum: number
}

export interface IUserVipInfo {
  accumulatePoint: number
  /** What the member can spend. */
  currentPoint: number
  currentLevel: number
  currentLevelName: string
  currentLevelIcon: string
  accumulateLevelPoint: number
  /** "max" at the top level. */
  currentShowPoint: string
  /** Growth still needed for the next level. */
  distancePoint: number
  nextLevel: number
  nextLevelName: string
  vipProductCount: number
  unclaimedVipProductCount: number
  vipMonthlyCardInfo: MonthlyCardItem[]
}

export interface IVipLevelInfo {
  level: number
  vipName: string
  currentLevel: number
  currentPoint: number
  accumulateLevelPoint: number
  showPoint: string
  distancePoint: number
  distanceCurrentPoint: number
  nextLevel: number
  nextLevelName: string
  vipIcon: string
  /** Gradients as in a style sheet. */
  vipBackground: string
  vipCardBackground: string
  vipProcessBarBackground: string
  vipButtonBackGround: string
  vipFontColor: string
  vipLineBeforeColor: string
  vipLineBackColor: string
  /** JSON text of the level's look. */
  vipCardConfig?: string
  vipBannerUrl?: string
  /** The level's monthly card. */
  skuId?: Id
  price?: number
  productType?: number
  vipMonthlyCardInfo?: MonthlyCardItem[]
}

export interface ILevelRight {
  id: Id
  level: Numeric
  name: string
  validIcon: string
  invalidIcon: string
  useDescription?: string
  useRule?: string
}

/** How points pay for a wash. */
export interface PointPayBase {
  /** Points in one unit; fewer pay nothing. */
  baseNum: Numeric
  /** Yuan for a point. */
  payRate: Numeric
  /** Amounts of points that a payment may take, joined by ",". */
  payStep: string
}

export const getUserVipInfo = withPictures(get<void, IUserVipInfo | null>('/point/pointLevel/vipInfo'))

export const getVipInfoList = withPictures(get<void, IVipLevelInfo[] | null>('/point/pointLevel/vipInfos'))

/** The rights of all levels. */
export const getVipRightsApi = withPictures(get<void, ILevelRight[] | null>('/point/pointLevelConfig/listToC'))

export const getPointPayBaseApi = get<void, PointPayBase | null>('/point/pointLevel/pointUsageRules')

/** Gives the member the coupons that are due. */
export const autoSaveTicketApi = get('/point/ticketLog/autoSaveTicket')
