/*
 * Declares the requests about one wash bay: its station, device, modes and guides, and the
 * commands that change them. For station, device and modes, one record of field readers gives both
 * the type as sent and the type as read, and `reading` joins that record to the request. Commands
 * go out through `post`; those that move the arm or change the mode also carry the driver's
 * position.
 */
import type { BayOperation } from '@/constants/bays'
import type { ArmStep, ArmWork } from '@/constants/machine'
import { get, post, QUIET } from './endpoint'
import { asSent, dayTime, flag, list, number, reading, record, type Sent, text, textCode } from './readers'
import type { Id, SourcePosition } from './records'

const bayStation = record({
  id: asSent<Id>,
  storeName: text,
  stationName: text,
  stationOperationStatus: textCode<BayOperation>(),
  enableSelfHelpWash: flag,
  businessHoursRange: flag,
  businessStartTimeSimple: dayTime,
  businessEndTimeSimple: dayTime,
  deviceVersion: text,
  /** The name that the bay shows over Bluetooth. */
  hardwareCode: text,
})
/**
 * Derived from the record, so a field added there appears here and in `IBayStation` without a
 * second edit.
 */
export type SentBayStation = Sent<typeof bayStation>
export type IBayStation = ReturnType<typeof bayStation>

/**
 * The two step fields are taken as sent and can be null as well as undefined, so callers have to
 * allow for both.
 */
const bayDevice = record({
  workStatus: textCode<ArmWork>(),
  otaUpgradeStatus: flag,
  deviceLock: flag,
  manualControl: flag,
  stepStatus: asSent<Id | null | undefined>,
  customStep: asSent<Id | null | undefined>,
})
export type SentBayDevice = Sent<typeof bayDevice>
export type IBayDevice = ReturnType<typeof bayDevice>

const bayMode = record({
  id: asSent<Id>,
  modeName: text,
  modeIcon: text,
  /** 2: the mode is running. */
  modeUseStatus: number,
  steps: list(record({ id: asSent<Id>, stepType: textCode<ArmStep>() })),
})
export type SentBayMode = Sent<typeof bayMode>
export type IBayMode = ReturnType<typeof bayMode>

/**
 * These names are also data: they are the keys in the answer of `getClientGuideShowApi` and the
 * value that `updateClientGuideShowApi` sends, so renaming one here changes what is exchanged with
 * the service.
 */
export type BayGuide = 'clientOperateGuide' | 'localFlushingGuide'

export const getStationInfoClientApi = reading(
  get<{ stationId: Id }, SentBayStation | null>('/ks/ext/client/station/getStationInfoClient'),
  bayStation,
)

export const getDeviceInfoClientApi = reading(
  get<{ stationId: Id }, SentBayDevice | null>('/ks/ext/client/device/getDeviceInfoClient', QUIET),
  bayDevice,
)

export const getStationDistanceClientApi = reading(
  get<SourcePosition & { stationId: Id }, { checkEnable: boolean | string } | null>(
    '/ks/ext/client/station/getStationDistanceClient',
  ),
  record({ checkEnable: flag }),
)

/** For a bay without an order; "3" sends the arm back to its place. */
export const updateDeviceStatusApi = post<SourcePosition & { stationId: Id; deviceFunctionOperateType: '3' }>(
  '/ks/ext/client/device/updateDeviceStatus',
)

/**
 * For a bay with an order: "1" starts or continues, "2" pauses, "3" and "4" reset, "0" is for a bay that is offline.
 */
export const updateClientDeviceStatusApi = post<SourcePosition & { stationId: Id; deviceOperatorEvent: string }>(
  '/ks/ext/client/device/updateClientDeviceStatus',
  { ...QUIET, stopField: 'deviceOperatorEvent' },
)

/** `customStep` is the step that comes next; "0" cancels the driver's choice. */
export const updateClientCustomStepApi = post<SourcePosition & { orderId: Id; customStep: Id }>(
  '/ks/ext/client/device/updateClientCustomStep',
  QUIET,
)

/** True if the car stands the other way round. */
export const getClientDeviceStartSiteApi = reading(
  get<{ stationId: Id }, { carPositionStatus?: string } | null>('/ks/ext/client/device/getClientDeviceStartSite'),
  record({ carPositionStatus: flag }),
)

export const getClientModeInfoListApi = reading(
  get<{ stationId: Id }, SentBayMode[] | null>('/ks/ext/client/mode/getClientModeInfoList'),
  list(bayMode),
)

/**
 * `QUIET` sets no `limit`, so the usual one of `endpoint` stays in force: 15 seconds, or up to 30
 * if this path or the last answer of all was slow. Without a toast, the caller has to show a
 * failure.
 */
export const updateClientModeInfoAndDeviceStatusApi = post<SourcePosition & { orderId: Id; id: Id }>(
  '/ks/ext/client/mode/updateClientModeInfoAndDeviceStatus',
  QUIET,
)

/**
 * `satisfies` makes the compiler demand a reader for each name in `BayGuide`, yet keeps the exact
 * reader types from which `Sent` derives the answer's type.
 */
const seenGuides = record({ clientOperateGuide: flag, localFlushingGuide: flag } satisfies Record<BayGuide, unknown>)

export const getClientGuideShowApi = reading(
  get<void, Sent<typeof seenGuides> | null>('/ks/ext/client/guide/getClientGuideShow'),
  seenGuides,
)

/**
 * Takes one guide per call, so a change to both needs two requests.
 */
export const updateClientGuideShowApi = post<{ clientGuideShowKey: BayGuide }>(
  '/ks/ext/client/guide/updateClientGuideShow',
)
