import { device } from '@/platform/device'
import { postForm, QUIET } from './endpoint'
import type { Id, Numeric } from './records'

interface TrackRecord {
  pointNameEn: string
  pointNameCn?: string
  server?: number
  userId?: Id
  /** The phone's id. */
  thirdSign?: string
  extend3?: string
}

export interface TrackEvent extends TrackRecord {
  /** Local time, as in "2024-05-01 08:30:00". */
  happenTime: string
  extend1?: Numeric
  extend2?: string
  extend4?: string
  extend5?: string
}

export interface TrackPage extends TrackRecord {
  openTime: string
  leaveTime?: string
  /** In milliseconds. */
  stayLength?: number
  sourcePageNameEn?: string
}

const getTrackClientEnvType = () => (device.platform === 'ios' ? 4 : 5)

const saveEvent = postForm<TrackEvent>('/track/trackEventRecord/saveData', QUIET)
const savePage = postForm<TrackPage>('/track/trackPageRecord/saveData', QUIET)

export const trackEventApi = (record: TrackEvent) => saveEvent({ server: getTrackClientEnvType(), ...record })
export const trackPageApi = (record: TrackPage) => savePage({ server: getTrackClientEnvType(), ...record })
