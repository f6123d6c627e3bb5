import { device } from '@/platform/device'
import { getLocation } from '@/platform/location'
import { checkPermission } from '@/platform/permissions'
import { positionFailure } from '@/platform/positionFailure'

const HOURS_IN_PEACE = 48
const NOWHERE = { lat: 0, lng: 0 }

const permissionDesc = {
  title: '位置权限使用说明',
  content: '我们访问您的位置信息，为您推荐附近的优惠活动',
}

const isRefused = async () => (await checkPermission('ACCESS_FINE_LOCATION')) !== 'granted'

/** This page works without a position, so a driver who has refused it isn't asked again for two days. */
export async function findPosition() {
  if (device.platform !== 'ios' && positionFailure.isWithin(HOURS_IN_PEACE) && (await isRefused())) return NOWHERE
  return new Promise<typeof NOWHERE>(resolve => {
    getLocation({
      permissionDesc,
      success({ latitude, longitude }) {
        positionFailure.forget()
        resolve({ lat: latitude, lng: longitude })
      },
      error: () => resolve(NOWHERE),
    }).catch(() => resolve(NOWHERE))
  })
}
