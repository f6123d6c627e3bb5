/*
 * Loads the banners of a station for the place where the driver is. The position has to be found
 * first because it goes into the request; as long as no data has come, callers get an empty list.
 */
import { dataOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { getFactoryRightApi } from '@/api/system'
import { useLoad } from '@/loading/useLoad'
import { getLocation } from '@/platform/location'
import type { Coordinates } from '@/platform/position'

const permissionDesc = {
  title: '位置权限使用说明',
  content: '我们访问您的位置信息，确定您与站点的距离，以确保现场操作安全',
}

/**
 * Makes a promise of the callbacks. If the position can't be had, it rejects, and the banners
 * aren't requested at all.
 */
const whereAmI = () =>
  new Promise<Coordinates>((success, error) => void getLocation({ permissionDesc, success, error }))

export function useStationBanners(factoryId?: Id) {
  const { data } = useLoad(factoryId, async () => {
    const { latitude: lat, longitude: lng } = await whereAmI()
    return dataOf(getFactoryRightApi({ type: '5', position: '1', factoryId: factoryId ?? '', lat, lng }))
  })
  return data ?? []
}
