import { device } from '@/platform/device'
import { getLocation } from '@/platform/location'
import { checkPermission } from '@/platform/permissions'
import { getStorage, removeStorage } from '@/platform/storage'

const LAST_FAILURE = 'Q_CWApp_RequestLocationTime'
const PAUSE = 48 * 3_600_000
const NOWHERE = { lat: 0, lng: 0 }

const permissionDesc = {
  title: '位置权限使用说明',
  content: '我们访问您的位置信息，为您推荐附近的优惠活动',
}

const failedLately = () => Date.now() - Number(getStorage(LAST_FAILURE) ?? 0) < PAUSE

/** Where the driver is, for what isn't worth a second question: who has refused is left in peace for two days. */
export async function findPosition() {
  if (device.platform !== 'ios' && failedLately() && (await checkPermission('ACCESS_FINE_LOCATION')) !== 'granted')
    return NOWHERE
  return new Promise<typeof NOWHERE>(resolve => {
    getLocation({
      permissionDesc,
      success({ latitude, longitude }) {
        removeStorage(LAST_FAILURE)
        resolve({ lat: latitude, lng: longitude })
      },
      error: () => resolve(NOWHERE),
    }).catch(() => resolve(NOWHERE))
  })
}
