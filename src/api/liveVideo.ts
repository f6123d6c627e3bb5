import { settings } from '@/constants/settings'
import type { Answer } from './answer'
import { postForm } from './endpoint'
import type { Id } from './records'
import { request } from './request'
import { signedGet } from './signedEndpoint'

interface LaneCamera {
  cameraSerial: string
  cameraType?: string
}

export const getStationCameraListApi = signedGet<{ stationId: Id }, LaneCamera[] | null>('station/getStationCameraList')

export const getAccountTokenApi = postForm<{ deviceSerial: string; type: string }, { accessToken: string } | null>(
  '/iotcard/ezviz/getAccountToken',
)

export const getVideoStreamApi = (camera: { deviceSerial: string; accessToken: string }) =>
  request<Answer<{ url: string } | null>>(
    `${settings.cameraOrigin}/api/lapp/v2/live/address/get`,
    { ...camera, protocol: '2', expireTime: 3_600_000 },
    'postFormData',
  )
