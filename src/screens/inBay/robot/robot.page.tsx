/*
 * Page of a running robot wash that creates the service once and shares it between the screen and
 * its layers, so both act on the same state.
 */
import { wasRefused } from '@/api/answer'
import { usePageParams } from '@/platform/page'
import { UnknownOrder } from '../shared/UnknownOrder'
import { ServiceLayers } from './ServiceLayers'
import { ServiceScreen } from './ServiceScreen'
import { useService } from './useService'

export default function WashA0Serve3Page() {
  const { orderId = '', deviceNo = '', modeId } = usePageParams()
  const service = useService({ orderId, deviceNo, modeId })
  const { data, reason } = service.wash.order
  // Only a refusal with no order on hand replaces the page. Other failures, or a refusal after the
  // order has loaded, leave the controls in place.
  if (!data && wasRefused(reason)) return <UnknownOrder failure={reason} />
  return (
    <>
      <ServiceScreen service={service} />
      <ServiceLayers service={service} />
    </>
  )
}
