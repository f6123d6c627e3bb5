/*
 * Shows the end of a refuelling: what happened, what the driver has to do next, the details and
 * the invoice. Headline and advice follow from the state of the order, and the component keeps
 * none of its own.
 */
import { IconCircleCheckFilled } from '@tabler/icons-react'
import type { IRefuelOrder } from '@/api/refuelling'
import { OilPay } from '@/constants/refuelling'
import { isFinished, isUnpaid, wasDeducted } from '@/running/refuelOrder'
import { priceText } from '@/utils/money'
import { ContactService } from '../shared/ContactService'
import { FuelPayButton } from '../shared/FuelPayButton'
import { InvoiceButton } from '../shared/InvoiceButton'
import { RefuelDetailCard } from '../shared/RefuelDetailCard'
import type { RefuelPayment } from '../shared/useRefuelPayment'
import styles from './completed.module.css'

/** The amount to pay is known only a moment after the robot has finished. */
const isToPay = (order: IRefuelOrder) => isUnpaid(order) || (order.oilPayType === OilPay.phone && !isFinished(order))

function whatNext(order: IRefuelOrder) {
  // Checked first, because a driver whose money has already been taken mustn't be asked to pay.
  if (wasDeducted(order)) return `已自动扣款：${priceText(order.oilActualAmount ?? 0)}元`
  return isToPay(order) ? '请支付，并确认油箱盖已关好再离开' : '请确认油箱盖已关好，慢行离开'
}

interface CompletedProps {
  order: IRefuelOrder
  payment: RefuelPayment
}

/**
 * The payment button waits for isUnpaid, while the advice follows the wider isToPay. So an
 * unfinished phone order can ask for payment before the button is there.
 */
export const Completed = ({ order, payment }: CompletedProps) => (
  <div className={styles.completed}>
    <div className={styles.head}>
      <IconCircleCheckFilled aria-hidden />
      <h2>{wasDeducted(order) ? '加油已停止' : '加油已完成'}</h2>
      <p>{whatNext(order)}</p>
    </div>
    <RefuelDetailCard order={order} />
    <div className={styles.foot}>
      {isUnpaid(order) && <FuelPayButton payment={payment} order={order} />}
      <InvoiceButton invoiceUrl={order.invoiceUrl} />
    </div>
    <ContactService sitePhone={order.siteContactNumber} />
  </div>
)
