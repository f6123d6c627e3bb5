import { EAppType, EDeviceType } from '@/constants/system'
import { device } from '@/platform/device'
import { get, post } from './endpoint'
import { list, picture, reading } from './readers'
import type { Id, Position } from './records'
import { withFixed } from './withFixed'

export interface AppVersion {
  /** Numbers separated by dots. */
  appVersion: string
  /** A value of `EDeviceType`. */
  deviceType: number
  /** Address of the Android package. */
  downloadUrl: string
  versionDesc: string
  /** A value of `EUpdateForce`. */
  updateStatus: number
}

export interface SystemCode {
  sysCode: string
  sysContent?: string
  extend1?: string
  extend2?: string
  extend3?: string
}

/** A picture with a link that the operator places on a screen. */
export interface ActivityResource {
  type: number
  resourceId: Id
  name: string
  pictureUrl: string
  isJump: boolean
  /** A web address, a page path with its query or the address of a tab. */
  jumpKeyWord?: string
}

interface ResourceQuery extends Position {
  /** Code of the place on the screens. */
  position: string
  /** Kinds of resources, joined by ",". */
  type: string
}

export interface Notice {
  id: Id
  title: string
  /** Address of the picture. */
  files: string
  tagUrl?: string
}

/** Without a position when the phone doesn't know it. */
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
  /** A partner coupon's source number. */
  thirdSource: number
}

const getVersions = get<object, AppVersion[] | null>('/sys/appVersion/get')

export const findAppVersion = () =>
  getVersions({
    appType: EAppType.washcar,
    deviceType: device.platform === 'ios' ? EDeviceType.ios : EDeviceType.android,
    isNow: '1',
    country: 'cn',
  })

export const getSysConfigApi = get<{ sysType: string; serviceName: string }, SystemCode[] | null>(
  '/sys/sysCode/getlist',
)

export const microGetSysParamsAPI = get<{ code: string }, number | string | null>('/sys/parameters/findSysParams')

const resources = list((sent: ActivityResource) => ({ ...sent, pictureUrl: picture(sent.pictureUrl) }))

export const getHomePageApi = reading(
  withFixed<ResourceQuery, ActivityResource[] | null>(get('/activity/api/app/resource/getActivityResourceList'), {
    platform: 1,
  }),
  resources,
)

export const getFactoryRightApi = reading(
  withFixed<ResourceQuery & { factoryId: Id }, ActivityResource[] | null>(
    get('/activity/api/app/resource/getActivityResourceListWithFactoryLimit'),
    { platform: 1 },
  ),
  resources,
)

/** The news of the home tab. */
export const getHomePageApi2 = reading(
  withFixed<void, Notice[] | null>(get('/sys/notice/getNoticeList'), { type: '14', status: '1' }),
  list((sent: Notice) => ({ ...sent, files: picture(sent.files) })),
)

/** Counts one read; answers with the new count. */
export const setNewsReadNumApi = get<{ noticeId: Id }, number | null>('/sys/notice/readingToC')

export const getNewsReadNumApi = get<{ noticeId: Id }, number | null>('/sys/notice/getReadCount')

export const addTaskSecureAccident = post<SafetyAccident>('/task/taskSecureAccident/add', { hiddenErrToast: true })

export const uploadUserLocation = post<DriverAtStation>('/docking/ud/uploadUserLocationInfo', { hiddenErrToast: true })

export const recordUrlParamsLogApi = withFixed<PartnerEntry, unknown>(get('/track/trackThirdJumpRecord/saveData'), {
  server: 'rn',
})
