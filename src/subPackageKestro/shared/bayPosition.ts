import { useCallback } from 'react'
import type { SourcePosition } from '@/api/records'
import { showModal } from '@/platform/dialogs'
import { getLocation } from '@/platform/location'
import { useLocation } from '@/platform/useLocation'

const permissionDesc = {
  title: '位置权限使用说明',
  content: '我们访问您的位置信息，确定您与站点的距离，以确保洗车安全',
}

const explainFailure = () =>
  showModal({
    title: '定位服务未开启',
    content: '为了您的洗车安全，如果不开启定位，将无法正常洗车，请到【设置】中开启【Vandrel洗车】定位服务。',
    confirmText: '知道了',
  })

/** The driver's position, as the bays' service takes it, and a function that finds it out anew. */
export function useBayPosition() {
  const [{ lat, lng }, remember] = useLocation()
  /** Completes with nothing where the phone doesn't tell; the driver hears why unless the page can do without. */
  const locate = useCallback(
    ({ quiet = false } = {}) =>
      new Promise<SourcePosition | undefined>(resolve => {
        getLocation({
          permissionDesc,
          success({ latitude, longitude }) {
            remember({ lat: latitude, lng: longitude })
            resolve({ sourceLongitude: longitude, sourceLatitude: latitude })
          },
          error() {
            if (!quiet) explainFailure()
            resolve(undefined)
          },
        })
      }),
    [remember],
  )
  return { position: { sourceLongitude: lng, sourceLatitude: lat } satisfies SourcePosition, locate }
}
