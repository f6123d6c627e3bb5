/*
 * Puts the page of a running wash together from hooks that each look after one matter.
 * useRunningOrder keeps the order current, and the order's factoryNo and factoryId in turn let the
 * station, the voices, the steps and the banners load. One voice prompt serves both the alarm and
 * the warning at the start, while useWayOut leaves the page once the order and its alarm allow it.
 * Status, step and earlier answers then decide which cards the driver sees.
 */
import { useEffect, useState } from 'react'
import { SurveySource } from '@/api/survey'
import { NoOrder } from '@/components/order/NoOrder'
import { ParkTicketCard } from '@/components/order/ParkTicketCard'
import { NpsCard } from '@/components/survey/NpsCard'
import { enum_micro_order_status as Status } from '@/constants/orders'
import { reportEvent } from '@/models/reportEvent'
import { usePageParams } from '@/platform/page'
import { alarmPrompt, useVoicePrompt } from '@/running/useVoicePrompt'
import { isServing } from '@/running/washProgress'
import { OrderPlaceholder } from '../complete/OrderPlaceholder'
import { OrderInfoBlock } from '../parts/OrderInfoBlock'
import { AlarmContent } from './AlarmContent'
import { EvaluateBanner } from './EvaluateBanner'
import { FoamFeedbackCard } from './FoamFeedbackCard'
import { OrderBottomModal } from './OrderBottomModal'
import { OrderHead } from './OrderHead'
import { DRYING } from './reportedStep'
import styles from './running.module.css'
import { SafeTipButton } from './SafeTipButton'
import { ServicePhotos } from './ServicePhotos'
import { useAlarm } from './useAlarm'
import { useOrderFacts } from './useOrderFacts'
import { useOrderMachine } from './useOrderMachine'
import { useRunningOrder } from './useRunningOrder'
import { useServingWarning } from './useServingWarning'
import { useStationBanners } from './useStationBanners'
import { useWayOut } from './useWayOut'
import { VipInfoAndBanner } from './VipInfoAndBanner'

export default function OrderDetailPage() {
  const { orderId = '' } = usePageParams()
  const { order, reason, look, mode, progress, onStopped } = useRunningOrder(orderId)
  const isWashing = !!order && isServing(order)
  // The order's factoryNo is undefined until the first answer, and the machine's readings wait for
  // it. Steps are polled only during the wash.
  const { station, voices, step } = useOrderMachine(order?.factoryNo, isWashing)
  const { record, evaluation, isSigned } = useOrderFacts(orderId)
  const banners = useStationBanners(order?.factoryId)
  const say = useVoicePrompt()
  const { alarm, close } = useAlarm(order, station, () => say(alarmPrompt(voices)))
  // Moves one way only, from later to asked to done. Once the card is closed, further reports of
  // drying don't bring it back.
  const [foam, setFoam] = useState<'later' | 'asked' | 'done'>('later')
  useServingWarning(orderId, isWashing, say)
  useWayOut(order)
  // Setting state while rendering makes React render again at once. The check for 'later' is what
  // ends this; without it the page would render without end.
  if (step === DRYING && foam === 'later') setFoam('asked')

  // The effect hangs on the factoryNo and not on the order, which polling can replace by a new
  // object. So the page view is reported when the machine becomes known, not at each poll.
  const known = order?.factoryNo
  useEffect(() => {
    if (known) reportEvent('order_detail_pv')
  }, [known])

  // Only a page without an order gives way to the failure view, so a poll that fails later doesn't
  // take the order off the screen. A missing orderId has to end here too, since useRunningOrder
  // doesn't poll without one.
  if (!order && (reason || !orderId)) return <NoOrder failure={reason} retry={look} />

  // Also the key of ServicePhotos: a change of status mounts that card afresh, and the photos are
  // read again. NpsCard waits until the foam question is gone, the wash is no longer running and
  // the status isn't ORDER_PAYED.
  const status = order?.orderStatus
  // The driver may evaluate during the wash or after its completion. The banner also waits for the
  // evaluation to be read, so it doesn't flash up for someone who has already given one.
  const mayEvaluate = isWashing || status === Status.ORDER_COMPLETE
  const stationNum = station?.factoryDevice.stationNum
  return (
    <div className={`column ${styles.page}`}>
      <div className="scrolls">
        <OrderHead {...{ order, mode, progress, stationNum, onStopped }} step={step ?? '服务中'} />
        {!order && <OrderPlaceholder />}
        {order && (
          <>
            {foam === 'asked' && (
              <FoamFeedbackCard orderId={orderId} factoryId={order.factoryId} onClose={() => setFoam('done')} />
            )}
            <NpsCard
              source={SurveySource.order}
              sourceDetail={orderId}
              show={foam !== 'asked' && !isWashing && status !== Status.ORDER_PAYED}
            />
            <VipInfoAndBanner banners={banners} />
            <ParkTicketCard washorderDetail={order} />
            <OrderInfoBlock station={station} orderDetail={record} washorderDetail={order} />
            <ServicePhotos key={status} orderId={orderId} />
            <OrderBottomModal
              orderId={orderId}
              machineType="normal"
              evaluation={evaluation?.saved}
              isSigned={isSigned}
            />
          </>
        )}
      </div>
      {order && <SafeTipButton factoryId={order.factoryId} />}
      {order && mayEvaluate && evaluation && !evaluation.saved && <EvaluateBanner orderId={orderId} />}
      <AlarmContent alarm={alarm} stationNum={stationNum} onClose={close} />
    </div>
  )
}
