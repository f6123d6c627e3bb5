/*
 * Defines the readers for station records on the map, in the detail and in the queue. The types of
 * the sent data and of the result are both derived from a reader, so a field is added or changed
 * in one place. Small readers such as `metres`, `status` and `workStatus` are shared, so a change
 * to one reaches every record that uses it.
 */
import type { enum_factory_type, enum_status, enum_work_status } from '@/constants/station'
import { asSent, code, flag, list, maybe, number, picture, record, type Sent, text } from './readers'
import type { Id } from './records'

/** The service sends 0 if it doesn't know the distance. */
export const metres = (sent: Parameters<typeof number>[0]) => number(sent) || undefined

const status = code<enum_status>()
/**
 * `Extract` leaves out the members of `enum_work_status` that aren't numbers, so a record can't be
 * typed as having one of them.
 */
const workStatus = code<Extract<enum_work_status, number>>()
const factoryType = code<enum_factory_type>()

/** Whether a coupon, an activity or a right is valid at a station. */
export const TAKES_PART = 1
export const TAKES_NO_PART = 2
/**
 * The constants have the literal types 1 and 2, so comparing a mark with 3, for example, doesn't
 * compile.
 */
const mark = code<typeof TAKES_PART | typeof TAKES_NO_PART>()

/** Coordinates are GCJ-02. */
export const mapStation = record({
  id: asSent<Id>,
  name: text,
  lat: number,
  lng: number,
  distance: metres,
  status,
  workStatus,
  factoryType,
  dayNightMode: flag,
  dayNightModeValue: flag,
  cameraSerial: flag,
  coupon: mark,
  activity: mark,
})
export type SentMapStation = Sent<typeof mapStation>
export type MapStation = ReturnType<typeof mapStation>

/** Each text has parts joined by "+". */
const description = record({
  outerDescText: text,
  locationType: number,
  routeImage: picture,
  descText1: text,
  descText3: text,
})

export const introduction = record({ workStatus, appFactoryDescVO: maybe(description) })
export type SentIntroduction = Sent<typeof introduction>
export type StationIntroduction = ReturnType<typeof introduction>

/**
 * The entries of `openTimeList` are typed as bare objects and passed on as sent: whoever uses them
 * has to find out their shape first.
 */
export const openInfo = record({
  shutDownInfo: maybe(record({ homeTip: text })),
  openTimeList: asSent<object[] | null | undefined>,
  factoryDeviceGoods: maybe(record({ goodsSkuVOs: list(record({ carWashMode: text, factoryPrice: number })) })),
})
export type SentOpenInfo = Sent<typeof openInfo>
export type StationOpenInfo = ReturnType<typeof openInfo>

/**
 * `score` is text. Convert it before comparing or calculating, because as text "10" sorts before
 * "9".
 */
const evaluation = record({ score: text, level: text, evaluationNum: number, evaluationContent: text })

const guidePicture = record({ orderNo: number, image: picture, imageNight: picture, mark: text, markNight: text })
export type SentGuidePicture = Sent<typeof guidePicture>
export type GuidePicture = ReturnType<typeof guidePicture>

/**
 * Order numbers 2, none and 1 come out as none, 1, 2, because a missing number counts as 0.
 * Pictures with equal numbers keep the order in which they were sent. The parameter type is
 * borrowed from `list`, so that this function can serve as a field's reader in `stationDetail`.
 */
const inOrder = (sent: Parameters<ReturnType<typeof list<SentGuidePicture, GuidePicture>>>[0]) =>
  list(guidePicture)(sent).sort((one, other) => (one.orderNo ?? 0) - (other.orderNo ?? 0))

export const stationDetail = record({
  id: asSent<Id>,
  name: text,
  address: text,
  lat: number,
  lng: number,
  distance: metres,
  status,
  workStatus,
  factoryType,
  businessCategoryName: text,
  openStatusDescribe: text,
  openTimeDescribe: text,
  lastMaintenanceDays: number,
  appFactoryDescVO: maybe(description),
  appFactoryGpsVOList: inOrder,
  factoryEvaluationVO: maybe(evaluation),
})
export type SentStationDetail = Sent<typeof stationDetail>
export type StationDetail = ReturnType<typeof stationDetail>

/** A camera that shows the queue. The service wants the whole record back, with fields that the app doesn't use. */
export interface ICaptureParam {
  /**
   * These are the fields that the app itself names. A record at run time can have more, so pass it
   * on whole and don't rebuild it from these three.
   */
  id?: Id
  cameraType?: Id
  camera1Image?: string
}

/**
 * `cameraParamVO` stays as sent, because `queryFactoryStationPhotoApi` needs it complete. It can
 * be null or undefined, which `lastStill` accepts but the photo request's type doesn't.
 */
export const queueStation = record({
  factoryId: asSent<Id>,
  name: text,
  address: text,
  lat: number,
  lng: number,
  distance: metres,
  status,
  workStatus,
  factoryEvaluationVO: maybe(evaluation),
  lastMaintainTaskDay: number,
  isCollect: flag,
  cameraParamVO: asSent<ICaptureParam | null | undefined>,
})
export type SentQueueStation = Sent<typeof queueStation>
export type QueueStation = ReturnType<typeof queueStation>
