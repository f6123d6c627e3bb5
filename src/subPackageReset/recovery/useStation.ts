import { dataOf, wasRefused } from '@/api/answer'
import { getMicroFactoryInfoAPI, type MachineStation } from '@/api/machineInfo'
import { hideLoading, showLoading, showModal } from '@/platform/dialogs'
import { useLoad } from '@/platform/useLoad'

async function findStation(deviceNo: string): Promise<MachineStation> {
  showLoading('获取站点信息...')
  const outcome = await dataOf(getMicroFactoryInfoAPI({ deviceNo })).catch((reason: unknown) => ({ reason }))
  hideLoading()
  if (outcome && !('reason' in outcome)) return outcome
  showModal(outcome && !wasRefused(outcome.reason) ? '网络异常' : '数据获取异常，请重新扫码尝试')
  throw new Error('no station')
}

/** The station of a machine that has stopped. Without it nothing may move: nobody could see where the machine is. */
export function useStation(deviceNo: string) {
  const found = useLoad(deviceNo || 'none', async () => {
    if (deviceNo) return findStation(deviceNo)
    showModal('站点信息获取异常，请重新扫码！')
    throw new Error('no device number')
  })
  return { station: found.data, loadAgain: found.reload }
}
