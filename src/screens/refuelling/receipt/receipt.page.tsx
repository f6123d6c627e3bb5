/*
 * Shows the receipt of one refuelling order: its state, the details, the invoice and, if it is
 * unpaid, a button to pay. The order is read again when the page shows, and the payment hook
 * receives the same read function. The state names come from a separate request, so the page can
 * appear before they do.
 */
import { IconAlertCircleFilled, IconCircleCheckFilled } from '@tabler/icons-react'
import { recordOf } from '@/api/answer'
import { getSysDictItemMap } from '@/api/operations'
import { getOrderInfoApi, type IRefuelOrder } from '@/api/refuelling'
import { NoOrder } from '@/components/order/NoOrder'
import { useLoad } from '@/loading/useLoad'
import { useReading } from '@/loading/useReading'
import { usePageParams, usePageShow } from '@/platform/page'
import { isUnpaid, refuelState, wasDeducted } from '@/running/refuelOrder'
import { priceText } from '@/utils/money'
import { ContactService } from '../shared/ContactService'
import { FuelPayButton } from '../shared/FuelPayButton'
import { InvoiceButton } from '../shared/InvoiceButton'
import { RefuelDetailCard } from '../shared/RefuelDetailCard'
import { useRefuelPayment } from '../shared/useRefuelPayment'
import styles from './receipt.module.css'

const DONE = '6'

/**
 * A finished order gets the thanks even if its amount was deducted. The deduction is mentioned
 * only in other states, and without either the line stays empty.
 */
function more(order: IRefuelOrder) {
  if (order.oilStatus === DONE) return '感谢您使用机器人无人加油'
  return wasDeducted(order) ? `已自动扣款：${priceText(order.oilActualAmount ?? 0)}元` : undefined
}

export default function HvOrderDetailPage() {
  const { orderId = '' } = usePageParams()
  const { data: order, failure, reason, read } = useReading(() => recordOf(getOrderInfoApi({ id: orderId })))
  usePageShow(() => void read())
  // An empty orderId becomes undefined, so the hook can tell that there is no order to pay.
  const payment = useRefuelPayment(orderId || undefined, read)
  const states = useLoad('states', () => getSysDictItemMap({ subSystemCode: 'hv', entryCode: 'oil_status' }))

  // A failure counts only while there is no order, so a failed second read doesn't replace a
  // receipt that is still held. Without an orderId the ring would turn for nothing, so that case
  // ends here too.
  if (!orderId || (!order && failure)) return <NoOrder failure={reason} retry={read} />
  if (!order) return <div className="ring" role="progressbar" aria-label="正在读取订单" />

  // Picks both the icon and its colour class, so any state other than '6' shows the alert icon.
  const isDone = order.oilStatus === DONE
  const StateIcon = isDone ? IconCircleCheckFilled : IconAlertCircleFilled
  return (
    <>
      <header className={styles.band}>
        <StateIcon className={isDone ? styles.good : undefined} aria-hidden />
        <div>
          <h2>{refuelState(order, states.data)}</h2>
          <p>{more(order)}</p>
        </div>
      </header>
      <div className={styles.slot} />
      <div className={styles.ticket}>
        <RefuelDetailCard order={order} />
      </div>
      <div className={styles.foot}>
        {isUnpaid(order) && <FuelPayButton payment={payment} order={order} />}
        <InvoiceButton invoiceUrl={order.invoiceUrl} />
      </div>
      <ContactService sitePhone={order.siteContactNumber} />
    </>
  )
}
