import { useEffect, useRef } from 'react'
import { enum_micro_order_status } from '@/constants/orders'
import { pageAddress, redirectTo } from '@/platform/navigation'
import { useWhenOnTop } from '@/platform/page'
import type { RunningOrder } from './useRunningOrder'

/** Where the driver has to go now; nowhere while the wash goes on. */
export function wayOut({ orderId, orderStatus, factoryNo, mayRecover }: RunningOrder) {
  if (mayRecover) return pageAddress('/subPackageReset/pages/resetTip/index', { orderId, deviceNo: factoryNo })
  const isComplete = Number(orderStatus) === enum_micro_order_status.ORDER_COMPLETE
  return isComplete ? pageAddress('/subPackageOrder/pages/complete/index', { orderId }) : undefined
}

/** Makes way for the machine's recovery or the receipt: once, and not while the driver is on another page. */
export function useWayOut(order?: RunningOrder) {
  const whenOnTop = useWhenOnTop()
  const target = order && wayOut(order)
  const left = useRef(false)
  useEffect(() => {
    if (!target) return
    whenOnTop(() => {
      if (left.current) return
      left.current = true
      redirectTo(target)
    })
  }, [target, whenOnTop])
}
