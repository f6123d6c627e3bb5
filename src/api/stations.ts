import type { IFactoryDescItem, IFactoryGpsItem, IFactoryItem } from '@/constants/stationRecords'
import type { DeviceSetting } from '@/utils/serviceHours'
import { get, post } from './endpoint'
import { picture, reading } from './readers'
import type { Id, Numeric, Position } from './records'
import type { ICaptureParam } from './stationFinder'

/** What a station card says of a station. */
export interface StationIntroduction extends IFactoryItem {
  appFactoryDescVO?: IFactoryDescItem & { locationType?: number }
  appFactoryGpsVOList?: IFactoryGpsItem[]
}

export interface IFactoryOpenInfo {
  workStatus?: number
  /** There while the station is closed. */
  shutDownInfo?: { homeTip?: string } | null
  openTimeList?: object[] | null
  factoryDeviceGoods?: { goodsSkuVOs?: { carWashMode: string; factoryPrice: number }[] }
}

export interface StationEvaluation {
  score?: number
  level?: string
  evaluationNum?: number
  evaluationContent?: string
}

/** A picture of the way through the park; its captions differ by day and night. */
export interface GuidePicture {
  orderNo: number
  image: string
  imageNight?: string
  mark?: string
  markNight?: string
}

export interface IFactoryDetail extends Position {
  id: Id
  name: string
  address: string
  distance?: Numeric
  status: number
  workStatus: number
  /** 0: a franchise. */
  factoryType: number
  businessCategoryName?: string
  openStatusDescribe?: string
  openTimeDescribe?: string
  lastMaintenanceDays?: number
  appFactoryDescVO?: { routeImage?: string; descText1?: string; descText2?: string; descText3?: string }
  appFactoryGpsVOList?: GuidePicture[]
  factoryEvaluationVO?: StationEvaluation
}

/** A station of the queue lists. */
export interface QueueStation extends Position {
  factoryId: Id
  name: string
  address: string
  distance: Numeric
  status: number
  workStatus?: number
  factoryEvaluationVO?: StationEvaluation
  lastMaintainTaskDay?: number
  isCollect?: boolean
  cameraParamVO?: ICaptureParam
}

export interface QueuePage {
  factoryInfoList: QueueStation[]
  factoryInfoListCount: number
  mostCommonlyUsedFactory?: QueueStation | null
}

/** A wash service that a station sells; money in yuan. */
export interface IFactoryGoodsSku {
  id: Id
  carWashMode?: string
  carWashModeCode: string
  /** Minutes. */
  carWashTime?: Numeric
  /** The steps, joined by ",". */
  carWashContent?: string
  factoryPrice: number
  /** What is left of the price after the discounts. */
  remainPrice?: number
  discountDetailList?: { name: string; discountPrice: number }[]
}

interface StationsQuery extends Position {
  isShort: true
  f_total_score: 0
  status: number
  workStatus?: number
}

/** Open stations and, with other values, those that open soon. */
export const getStoresApi = get<StationsQuery, IFactoryItem[] | null>('/factory/app/factory/list/status')

interface Guided {
  appFactoryDescVO?: { routeImage?: string } | null
  appFactoryGpsVOList?: { image?: string; imageNight?: string }[] | null
}

/** A station with the pictures of the way to its machines. */
const guided = <Station extends Guided>(sent: Station): Station => ({
  ...sent,
  appFactoryDescVO: sent.appFactoryDescVO && {
    ...sent.appFactoryDescVO,
    routeImage: picture(sent.appFactoryDescVO.routeImage),
  },
  appFactoryGpsVOList: sent.appFactoryGpsVOList?.map(one => ({
    ...one,
    image: picture(one.image),
    imageNight: picture(one.imageNight),
  })),
})

export const getFactoryIntroduceApi = reading(
  get<{ factoryId: Id; isRepeated: true; isCollect?: true; userId?: Id }, StationIntroduction | null>(
    '/factory/app/factory/queryById',
  ),
  guided,
)

/** Metres as text, or "--". */
export const getDistanceToFactoryApi = get<Position & { factoryId: Id }, string | null>(
  '/factory/app/factory/getDistanceToFactory',
)

export const getItemsAndOpenByIdApi = get<{ factoryId: Id }, IFactoryOpenInfo | null>(
  '/factory/app/factory/getItemsAndOpenById',
)

export const queryByIdV2Api = reading(
  get<{ factoryId: Id } & Partial<Position>, IFactoryDetail | null>('/factory/app/factory/queryByIdV2'),
  guided,
)

export const findFactoryDeviceSetByTypeApi = get<{ factoryId: Id; type: number }, DeviceSetting[] | null>(
  '/factory/factoryDeviceSet/findFactoryDeviceSetByType',
)

/** Stations in the order of their distance, in metres. */
export const getNearFactoryApi = get<Position, { name: string; distance: Numeric }[] | null>(
  '/factory/app/factory/getOrderlyFactoryList',
)

export const getFactoryListApi = post<
  Position & { size: number; current: number } & ({ isCollect: true } | { openStatus: 'OPEN' }),
  QueuePage | null
>('/factory/app/factory/queuingSituationFactoryList')

/** For each station its next hours, the present one first; 1 means free, 0 busy. */
export const getFactoryQueuesApi = post<{ factoryIds: Id[] }, Record<string, { factoryFree?: number }[]> | null>(
  '/factory/app/factory/orderCountByTimeSlots',
)

export const getFactoryWashModeListApi = get<
  { factoryId: Id; platformType: number },
  { goodsSkuVOs: IFactoryGoodsSku[] } | null
>('/factory/goods/getFactoryGoodsDetailInfo')
