import { useEffect } from 'react'
import { recordOf, wasRefused } from '@/api/answer'
import { getMicroFactoryInfoAPI } from '@/api/machineInfo'
import { useLoad } from '@/loading/useLoad'
import { homingOf } from '@/machine/state/homing'
import { showModal } from '@/platform/dialogs'
import { useWhenOnTop } from '@/platform/page'

/** Throws the text that the driver reads. */
async function findStation(deviceNo: string) {
  if (!deviceNo) throw '站点信息获取异常，请重新扫码！'
  // without network, the driver must see all the same when a machine on its way has arrived
  const homing = homingOf(deviceNo)
  if (homing) return homing.station
  try {
    return await recordOf(getMicroFactoryInfoAPI({ deviceNo }))
  } catch (reason) {
    const isUnknown = reason instanceof Error || wasRefused(reason)
    throw isUnknown ? '数据获取异常，请重新扫码尝试' : '网络异常'
  }
}

/** Without the station, the machine must not be moved: nobody could check where it is. */
export function useStoppedMachine(deviceNo: string) {
  const { data, settled, failure, reload } = useLoad(deviceNo || 'none', () => findStation(deviceNo))
  const whenOnTop = useWhenOnTop()
  useEffect(() => {
    if (failure) whenOnTop(() => showModal(String(failure)))
  }, [failure, whenOnTop])
  return { station: data, isLoading: !settled, loadAgain: reload }
}
