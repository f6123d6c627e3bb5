/*
 * Runs the screen that a driver watches while the robot refuels the car. useRefuelling supplies
 * the order, step, pump reading and alerts, and useDeviceControl sends the driver's commands.
 * While the refuelling runs, the page shows the picture, the pump and the stop button, and
 * afterwards the completed view. Prompts stays mounted in both cases, so a notice or the request
 * to pay can still appear after the end.
 */
import { useState } from 'react'
import type { IRefuelOrder } from '@/api/refuelling'
import { NoOrder } from '@/components/order/NoOrder'
import { Button } from '@/components/parts/Button'
import { OilPay } from '@/constants/refuelling'
import { LiveNotice } from '@/machine/state/LiveNotice'
import { usePageParams, usePageTitle } from '@/platform/page'
import { priceText } from '@/utils/money'
import { ContactService } from '../shared/ContactService'
import { useRefuelPayment } from '../shared/useRefuelPayment'
import { Completed } from './Completed'
import { Picture } from './Picture'
import { Prompts } from './Prompts'
import { PumpBoard } from './PumpBoard'
import styles from './progress.module.css'
import { RefuelSteps } from './RefuelSteps'
import { type DeviceControls, useDeviceControl } from './useDeviceControl'
import { useRefuelling } from './useRefuelling'
import { WarningView } from './WarningView'

const TO_PAY = ['4', '5']

/**
 * A missing amount counts as 0, so the driver isn't asked to pay before there is a sum.
 */
const waitsForMoney = ({ oilPayType, oilStatus, oilActualAmount = 0 }: IRefuelOrder) =>
  oilPayType === OilPay.phone && TO_PAY.includes(oilStatus) && oilActualAmount > 0

/** During a fault the robot stands still already. Some faults let the driver close the order. */
function StopButton({ control, fault }: { control: DeviceControls; fault?: { mayClose: boolean } }) {
  // A fault that allows closing replaces the stop button. Any other fault leaves it visible but
  // disabled.
  if (fault?.mayClose)
    return (
      <Button look="quiet" busy={control.isClosing} onClick={control.closeOrder}>
        关闭订单
      </Button>
    )
  return (
    <Button look="danger" data-every-tap disabled={!!fault} onClick={control.stop.ask}>
      紧急停止
    </Button>
  )
}

export default function HvRefuelPage() {
  const { stationId = '', orderId = '' } = usePageParams()
  // This and the other hooks must stay above the early returns, because React needs them in the
  // same order on each render.
  const refuelling = useRefuelling(stationId, orderId)
  const { order, alerts, step, isComplete } = refuelling
  const { warning } = alerts.alert
  usePageTitle(order.data?.storeName)

  const payment = useRefuelPayment(orderId)
  const control = useDeviceControl({
    stationId,
    oilStatus: order.data?.oilStatus,
    onRefused: alerts.refresh,
    // Clears the answered notice first, then reads the order to learn its new state.
    onDone() {
      alerts.close()
      order.read()
    },
  })
  // a driver who puts off the payment is asked again with the next answer about the order
  const [putOff, setPutOff] = useState<IRefuelOrder>()

  // A failed read takes over the screen only while there is no order. Later the last known order
  // stays, and LiveNotice is told that it is stale.
  if (!orderId || (!order.data && order.failure))
    return <NoOrder failure={order.reason} retry={order.read} mayReopen={!!orderId} />
  if (!order.data) return <div className="ring" role="progressbar" aria-label="正在读取订单" />

  const known = order.data
  // putOff is compared by identity, so a copy of the order made on each render would bring the
  // question back at once.
  const asksToPay = waitsForMoney(known) && !payment.busy && !payment.isPending && putOff !== known
  return (
    <div className={styles.screen}>
      <div className={styles.body}>
        {isComplete ? (
          <Completed order={known} payment={payment} />
        ) : (
          <>
            <div className={styles.picture}>
              <Picture stationId={stationId} step={step} />
              {warning ? (
                <WarningView warning={warning} sitePhone={known.siteContactNumber} />
              ) : (
                <RefuelSteps step={step} />
              )}
              <LiveNotice isLive={refuelling.isLive} isStale={!!order.failure} />
            </div>
            <PumpBoard stationId={stationId} order={known} reading={refuelling.pump} prices={refuelling.prices} />
            <p className={styles.stay}>请留在车内，关好车窗</p>
            <div className={styles.stop}>
              <StopButton control={control} fault={warning} />
            </div>
            {!warning && <ContactService sitePhone={known.siteContactNumber} />}
          </>
        )}
      </div>
      <Prompts
        alerts={alerts}
        control={control}
        isRunning={refuelling.isRunning}
        finish={refuelling.finish}
        toPay={asksToPay ? priceText(known.oilActualAmount) : undefined}
        pay={() => payment.pay(known)}
        payLater={() => setPutOff(known)}
      />
    </div>
  )
}
