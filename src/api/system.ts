import { EAppType, EDeviceType, type EUpdateForce } from '@/constants/system'
import { device } from '@/platform/device'
import { get, post, QUIET } from './endpoint'
import { asSent, code, flag, list, number, picture, reading, record, type Sent, text } from './readers'
import type { Id, Numeric, Position } from './records'
import { withFixed } from './withFixed'

const appVersion = record({
  appVersion: text,
  deviceType: code<EDeviceType>(),
  downloadUrl: text,
  versionDesc: text,
  updateStatus: code<EUpdateForce>(),
})
export type SentAppVersion = Sent<typeof appVersion>
export type AppVersion = ReturnType<typeof appVersion>

const systemCode = record({ sysCode: text, sysContent: text, extend1: text, extend2: text, extend3: text })
export type SentSystemCode = Sent<typeof systemCode>

const resource = record({
  type: number,
  resourceId: asSent<Id>,
  name: text,
  pictureUrl: picture,
  isJump: flag,
  /** The address of a web page, or of a page or tab of the app. */
  jumpKeyWord: text,
})
export type SentResource = Sent<typeof resource>
export type ActivityResource = ReturnType<typeof resource>

interface ResourceQuery extends Position {
  position: string
  /** Numbers of the kinds, joined by ",". */
  type: string
}

const notice = record({ id: asSent<Id>, title: text, files: picture, tagUrl: text })
export type SentNotice = Sent<typeof notice>
export type Notice = ReturnType<typeof notice>

export interface SafetyAccident extends Partial<Position> {
  mobile?: string
  factoryId?: Id
}

interface DriverAtStation extends Partial<Position> {
  phone: string
  factoryId: Id
}

interface PartnerEntry {
  url: string
  mobile?: string
  thirdSource: number
}

const getVersions = reading(get<object, SentAppVersion[] | null>('/sys/appVersion/get', QUIET), list(appVersion))

export const findAppVersion = () =>
  getVersions({
    appType: EAppType.washcar,
    deviceType: device.platform === 'ios' ? EDeviceType.ios : EDeviceType.android,
    isNow: '1',
    country: 'cn',
  })

export const getSysConfigApi = reading(
  get<{ sysType: string; serviceName: string }, SentSystemCode[] | null>('/sys/sysCode/getlist', QUIET),
  list(systemCode),
)

export const microGetSysParamsAPI = reading(
  get<{ code: string }, Numeric | null>('/sys/parameters/findSysParams'),
  number,
)

const resources = list(resource)

export const getHomePageApi = reading(
  withFixed<ResourceQuery, Sent<typeof resources>>(get('/activity/api/app/resource/getActivityResourceList'), {
    platform: 1,
  }),
  resources,
)

export const getFactoryRightApi = reading(
  withFixed<ResourceQuery & { factoryId: Id }, Sent<typeof resources>>(
    get('/activity/api/app/resource/getActivityResourceListWithFactoryLimit'),
    { platform: 1 },
  ),
  resources,
)

/** The news on the home tab. */
export const getHomePageApi2 = reading(
  withFixed<void, SentNotice[] | null>(get('/sys/notice/getNoticeList'), { type: '14', status: '1' }),
  list(notice),
)

export const setNewsReadNumApi = reading(get<{ noticeId: Id }, Numeric | null>('/sys/notice/readingToC'), number)

export const getNewsReadNumApi = reading(get<{ noticeId: Id }, Numeric | null>('/sys/notice/getReadCount'), number)

export const addTaskSecureAccident = post<SafetyAccident>('/task/taskSecureAccident/add', QUIET)

export const uploadUserLocation = post<DriverAtStation>('/docking/ud/uploadUserLocationInfo', QUIET)

export const recordUrlParamsLogApi = withFixed<PartnerEntry, unknown>(
  get('/track/trackThirdJumpRecord/saveData', QUIET),
  { server: 'rn' },
)
