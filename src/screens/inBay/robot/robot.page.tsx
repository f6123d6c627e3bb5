import { failureText, wasRefused } from '@/api/answer'
import { usePageParams } from '@/platform/page'
import { UnavailablePage } from '../shared/UnavailablePage'
import { ServiceLayers } from './ServiceLayers'
import { ServiceScreen } from './ServiceScreen'
import { useService } from './useService'

/** Where a driver follows and steers the robot that washes the car. */
export default function WashA0Serve3Page() {
  const { orderId = '', deviceNo = '', modeId } = usePageParams()
  const service = useService({ orderId, deviceNo, modeId })
  const { data, reason, read } = service.wash.order
  // without an answer the pause stays within reach
  if (!data && wasRefused(reason))
    return <UnavailablePage title="订单加载失败" subTitle={failureText(reason)} retry={read} />
  return (
    <>
      <ServiceScreen service={service} />
      <ServiceLayers service={service} />
    </>
  )
}
