/*
 * Turns a station into the different records that the calls send. Shared helpers work out state,
 * distance, opening text, ratings and descriptions, and the exported builders combine them. Varied
 * details come from remainders of the id, so a station looks the same in each reply without stored
 * data. State is read from `workStatus` at the time of the call, so a change to the station shows
 * in the next record.
 */
import type { Context } from 'hono'
import type {
  SentGuidePicture,
  SentIntroduction,
  SentMapStation,
  SentOpenInfo,
  SentQueueStation,
  SentStationDetail,
} from '../../src/api/stationRecords'
import { getFlatternDistance } from '../../src/utils/gps'
import { isOutsideHours, openingRows } from '../../src/utils/openingHours'
import { cameraOf } from './queueCameras'
import { servicesOf } from './services'
import type { Station } from './sites'

const OPENS_SOON = 20
const CLOSED = 9

export type Point = { lat: number; lng: number }

/**
 * Takes text or numbers, from a query or a body. A missing or unreadable value becomes NaN and
 * gives no position, and so does a coordinate of exactly 0.
 */
export function callerAt(source: Record<string, unknown>): Point | undefined {
  const [lat, lng] = [Number(source.lat), Number(source.lng)]
  return lat && lng ? { lat, lng } : undefined
}

export const positionOf = (context: Context) => callerAt(context.req.query())

export const metresTo = (station: Point, from?: Point) =>
  from ? Math.round(getFlatternDistance(from.lat, from.lng, station.lat, station.lng)) : undefined

/** At the desk, a station that was open can be set to "opens soon". */
export const opensSoon = ({ workStatus }: Station) => workStatus === OPENS_SOON
/**
 * Maintenance, manual service and frost still count as in business; only 20 and 9 don't.
 */
export const isInBusiness = (station: Station) => !opensSoon(station) && station.workStatus !== CLOSED
/**
 * Derives the status from `workStatus` instead of copying `station.status`, which would be out of
 * date after a change at the desk.
 */
const stateOf = (station: Station) => ({
  status: opensSoon(station) ? (1000 as const) : (2000 as const),
  workStatus: station.workStatus,
})

export const listRecord = (station: Station, from?: Point): SentMapStation => ({
  id: station.id,
  name: station.name,
  // some older records have text here
  lat: station.id % 5 ? station.lat : String(station.lat),
  lng: station.id % 5 ? station.lng : String(station.lng),
  ...stateOf(station),
  factoryType: station.factoryType,
  distance: metresTo(station, from),
})

const openText = (station: Station) => {
  if (opensSoon(station)) return '即将开业'
  const texts: Record<number, string> = { 3: '设备维护中', 4: '人工服务中', 9: '停止营业', 21: '低温停业' }
  // A fixed text for the work state goes before the opening hours, so a station under maintenance
  // never reads as open. States without a text fall back to the hours.
  return texts[station.workStatus] ?? (isOutsideHours(station.hours) ? '休息中' : '营业中')
}

const hoursText = ({ hours }: Station) =>
  openingRows(hours)
    .map(({ days, times }) => `${days} ${times.join(' ')}`.trim())
    .join('；')

/**
 * `orderNo` also selects the drawing, so it must be 1, 2 or 3. The id at the end gives each
 * station its own picture address.
 */
const guide = (id: number, orderNo: number, day: string, night: string): SentGuidePicture => ({
  orderNo,
  image: `/stations/guide/${orderNo}-day.svg?${id}`,
  imageNight: `/stations/guide/${orderNo}-night.svg?${id}`,
  mark: day,
  markNight: night,
})

/** Some stations have no guide, and the pictures aren't in order. */
const guidesOf = ({ id }: Station): SentGuidePicture[] | undefined =>
  id % 4 === 3
    ? undefined
    : [
        guide(id, 3, '驶入洗车房，按屏幕提示停车', '洗车房亮绿灯时驶入'),
        guide(id, 1, '从园区东门进入，抬杆后直行', '夜间请走东门，西门 22:00 关闭'),
        guide(id, 2, '看到黄色指示牌后右转', '跟随地面灯带右转'),
      ]

const evaluationOf = ({ id }: Station) => {
  // Station 102 has 3774 % 900 = 174 reviews; 108 is divisible by 9 and has none.
  const evaluationNum = id % 9 === 0 ? 0 : (id * 37) % 900
  // Scores run from 4.2 to 4.9: 102 gets 4.2 + 0.2 = 4.4. The outer rounding removes the tail of
  // the floating-point sum. Without reviews the score is 5.
  return {
    score: evaluationNum ? Math.round((4.2 + ((id * 7) % 8) / 10) * 10) / 10 : 5,
    level: ['很干净', '排队少', '车主推荐'][id % 3],
    evaluationNum,
    evaluationContent: evaluationNum
      ? ['洗得很干净，轮毂也亮了', '位置好找，十分钟洗完', '风干彻底，没有水渍'][id % 3]
      : '还没有评价，欢迎第一个来说说',
  }
}

/**
 * Separate remarks are joined with plus signs in one text. Whether a station is open to the public
 * follows from its address: 104 lies underground and so isn't.
 */
const descriptionOf = ({ id, address }: Station) => ({
  outerDescText: id % 3 === 0 ? '停车免费 30 分钟+地下车库限高 2.1 米' : '',
  locationType: id % 2 ? 1 : 2,
  descText1: address.includes('地下')
    ? '不对外开放+停车 10 元/小时+请告知保安'
    : '对外开放+洗车免停车费 1 小时+凭订单出场',
  descText2: '',
  descText3: id % 2 ? '室内洗车+限高 2.1 米' : '露天洗车+不限高',
  routeImage: id % 2 === 0 ? `/stations/guide/route.svg?${id}` : undefined,
})

/**
 * Builds on `listRecord`, so the coordinates of station 105 are text here, while `detail` sends
 * numbers.
 */
export const introduction = (station: Station, from?: Point): SentIntroduction => ({
  ...listRecord(station, from),
  appFactoryDescVO: descriptionOf(station),
})

/**
 * The tip needs both a state other than 0 and a notice: 112 has no notice and gets null, and a
 * notice left on a station back at 0 isn't sent.
 */
export const openInfo = (station: Station): SentOpenInfo => ({
  shutDownInfo: station.workStatus && station.notice ? { homeTip: station.notice } : null,
  openTimeList: station.hours,
  factoryDeviceGoods: {
    goodsSkuVOs: servicesOf(station).map(({ carWashMode = '', factoryPrice }) => ({ carWashMode, factoryPrice })),
  },
})

export const detail = (station: Station, from?: Point): SentStationDetail => ({
  id: station.id,
  name: station.name,
  address: station.address,
  lat: station.lat,
  lng: station.lng,
  distance: metresTo(station, from),
  status: stateOf(station).status,
  workStatus: station.workStatus,
  factoryType: station.factoryType,
  businessCategoryName: station.id % 2 ? '商场停车场' : '加油站',
  openStatusDescribe: openText(station),
  openTimeDescribe: isInBusiness(station) ? hoursText(station) : '',
  lastMaintenanceDays: station.maintained,
  appFactoryDescVO: descriptionOf(station),
  appFactoryGpsVOList: guidesOf(station),
  factoryEvaluationVO: evaluationOf(station),
})

/**
 * `isCollect` has to come from the caller, since a station doesn't know whose favourite it is. The
 * distance is text here and empty without a position.
 */
export const queueRecord = (station: Station, from?: Point, isCollect = false): SentQueueStation => ({
  factoryId: station.id,
  name: station.name,
  address: station.address,
  lat: station.lat,
  lng: station.lng,
  distance: String(metresTo(station, from) ?? ''),
  status: stateOf(station).status,
  factoryEvaluationVO: evaluationOf(station),
  lastMaintainTaskDay: station.maintained,
  isCollect,
  cameraParamVO: cameraOf(station) ?? undefined,
})
