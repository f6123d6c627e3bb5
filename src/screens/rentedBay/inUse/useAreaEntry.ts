/*
 * Guards the way to the page for washing single areas. `enter` checks the arm's known state, then
 * reads the order afresh, and only then opens the page, asks for more time or reports the end of
 * the rental. A failed reading ends in a toast.
 */
import { useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import type { IBayDevice } from '@/api/bay'
import { getUserOrderDetailApi } from '@/api/bayOrders'
import { ArmWork } from '@/constants/machine'
import { pages } from '@/constants/pages'
import { showToast } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import { useIsOnTop } from '@/platform/page'
import { hasRentalEnded } from '../shared/bayCodes'
import { timeStage } from '../shared/useBayTime'

interface EntryOf {
  stationId: string
  orderId: string
  device?: IBayDevice
  tellEnd: () => void
}

/** Single areas can only be washed while the arm stands at its home position. */
function obstacleOf(device?: IBayDevice) {
  const work = device?.workStatus
  // Comes first, because a hand-steered arm is an obstacle even when its work status is ready.
  if (device?.manualControl) return '设备手动控制中，请先复位设备再进行局部清洗'
  if (work === ArmWork.washing) return '请等待当前冲洗任务结束后再进行局部清洗'
  // A missing device isn't `ready` either, so it also leads to the request for a reset.
  return work === ArmWork.ready ? undefined : '请先复位设备再进行局部清洗'
}

export function useAreaEntry({ stationId, orderId, device, tellEnd }: EntryOf) {
  const isOnTop = useIsOnTop()
  const [busy, setBusy] = useState(false)
  async function enter() {
    const obstacle = obstacleOf(device)
    if (obstacle) return showToast(obstacle)
    if (busy) return
    setBusy(true)
    try {
      const order = await dataOf(getUserOrderDetailApi({ orderId }))
      const stage = timeStage(order)
      // The driver may have left during the request, and then no other page should open over the
      // current one.
      if (!isOnTop()) return
      if (hasRentalEnded(order) || stage === 'over') tellEnd()
      else if (stage === 'usedUp') showToast('请先延长使用时间')
      else navigateTo(pages.rentedBay.areaWash({ stationId, orderId }))
    } catch (failure) {
      showToast(failureText(failure))
    } finally {
      setBusy(false)
    }
  }
  return { busy, enter }
}
