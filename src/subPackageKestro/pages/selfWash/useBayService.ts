/*
 * Assembles what the page of a bay in use needs: station, order, live device reading, controls,
 * time extension and notices. Device messages go to the controls and the notices, while the
 * countdown opens the timeEnd notice when the paid time is used up and reads the order again when
 * it is over. Leaving after the end is the work of useServiceOrder, which isTold holds back as
 * long as the driver still has a notice to read.
 */
import { useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { getDeviceInfoClientApi, getUserOrderDetailApi } from '@/api/bay'
import { showToast } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import { usePageShow } from '@/platform/page'
import { useLiveReading } from '@/wash/machine/useLiveReading'
import { hasEnded, isTrue, Work } from '../../shared/bayCodes'
import { readBayMessage } from '../../shared/bayMessages'
import { bayPages } from '../../shared/bayPages'
import { useBayPosition } from '../../shared/bayPosition'
import { useBayExtension } from '../../shared/useBayExtension'
import { useBayNotices } from '../../shared/useBayNotices'
import { useBayStation } from '../../shared/useBayStation'
import { timeStage, useBayTime } from '../../shared/useBayTime'
import { useServiceOrder } from '../../shared/useServiceOrder'
import { useBayControls } from './useBayControls'

/** Everything that a driver in a bay sees and does. */
export function useBayService(stationId: string, orderId: string) {
  const bay = useBayStation(stationId)
  const { locate } = useBayPosition()
  usePageShow(() => void locate({ quiet: true }))

  // True from a serviceEnd message until the notice is closed; meanwhile useServiceOrder neither
  // shows its toast nor redirects.
  const [isTold, setTold] = useState(false)
  const order = useServiceOrder(orderId, isTold)
  const device = useLiveReading({
    service: 'kestro',
    stationId,
    ask: () => dataOf(getDeviceInfoClientApi({ stationId })),
    // This callback uses controls and notices, which are declared further down, so it may only run
    // once the hook's body has set them; a call during the render would throw.
    onMessage(text) {
      const message = readBayMessage(text)
      if (!message) return order.read()
      if (message === 'serviceEnd') setTold(true)
      controls.settle()
      notices.hear(message)
    },
  })

  const controls = useBayControls({
    stationId,
    orderId,
    device: device.data,
    onTimeUsedUp: () => notices.open('timeEnd'),
    onOrderGone: order.leaveSoon,
  })
  const extension = useBayExtension({ stationId, orderId, onExtended: order.read, onOrderGone: order.leaveSoon })
  const notices = useBayNotices({
    stationId,
    orderId,
    onClose() {
      setTold(false)
      extension.close()
    },
    onExtend: extension.open,
    onEnded: order.read,
    leave: order.leave,
    reset: () => controls.reset('3'),
  })
  const secondsLeft = useBayTime(order.data, {
    onUsedUp: () => notices.open('timeEnd'),
    onOver() {
      extension.close()
      order.read()
    },
  })

  const [isEntering, setEntering] = useState(false)
  /** Single areas are washed from the machine's place only, and within the paid time. */
  async function washAreas() {
    // Without a reading this becomes the text 'undefined', which is neither running nor idle, so
    // the driver gets the last of the three refusals.
    const work = String(device.data?.workStatus)
    if (isTrue(device.data?.manualControl)) return showToast('设备手动控制中，请先复位设备再进行局部清洗')
    if (work === Work.running) return showToast('请等待当前冲洗任务结束后再进行局部清洗')
    if (work !== Work.idle) return showToast('请先复位设备再进行局部清洗')
    if (isEntering) return
    setEntering(true)
    try {
      // The order is read anew because the one on the page may be up to one poll old, which is 30
      // seconds in useServiceOrder, and time may have run out since.
      const now = await dataOf(getUserOrderDetailApi({ orderId }))
      const stage = timeStage(now)
      // No message is needed here: the fresh reading shows the end to useServiceOrder, which tells
      // the driver and redirects.
      if (hasEnded(now) || stage === 'over') await order.read()
      else if (stage === 'usedUp') showToast('请先延长使用时间')
      else navigateTo(bayPages.areaWash(stationId, orderId))
    } catch (failure) {
      showToast(failureText(failure))
    } finally {
      setEntering(false)
    }
  }

  return { bay, order, device, controls, extension, notices, secondsLeft, isEntering, washAreas }
}
