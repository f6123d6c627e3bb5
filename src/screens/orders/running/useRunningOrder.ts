import { useState } from 'react'
import { listOf, recordOf } from '@/api/answer'
import { getGoodsSkuByIds } from '@/api/machineInfo'
import type { Id } from '@/api/records'
import { getWashorderDetailAPI } from '@/api/washOrders'
import { useLoad } from '@/loading/useLoad'
import { showToast } from '@/platform/dialogs'
import { useWashWatch } from '@/running/useWashWatch'
import { isOver, timeShare } from '@/running/washProgress'

const EVERY = 5000
/** For a driver who has stopped the machine and waits for the order to change. */
const SOON = 2000

const MINUTE = 60_000
const USUAL_MINUTES = 8

async function findMode(skuIds: Id) {
  const [mode] = await listOf(getGoodsSkuByIds({ skuIds })).catch(() => [])
  if (!mode) showToast('洗车模式获取失败')
  return mode
}

export function useRunningOrder(orderId = '') {
  const [stopped, setStopped] = useState(false)
  const { order, reason, look } = useWashWatch(() => recordOf(getWashorderDetailAPI({ orderId })), {
    pace: known => (!orderId || (known && isOver(known)) ? null : stopped ? SOON : EVERY),
    behind: true,
  })
  const sku = order?.orderContent?.skuId
  const { data: mode } = useLoad(sku, () => findMode(sku as Id))

  const duration = (mode?.carWashTime || USUAL_MINUTES) * MINUTE
  // only the service knows when a wash is complete, so the estimate stays below 100 %
  const share = order ? Math.min(99, timeShare(order, duration)) : 0
  return {
    order,
    reason,
    look,
    mode,
    progress: order && isOver(order) ? 100 : share,
    onStopped() {
      setStopped(true)
      look()
    },
  }
}
