/*
 * Lists when a wash began and ended, with its number and status, as facts on a card.
 */
import type { Numeric } from '@/api/records'
import type { OrderBaseInfo } from '@/api/washOrders'
import { Facts, OrderNumber } from '@/components/order/Facts'
import { Card } from '@/components/parts/Card'
import { getDateFormat, readMoment } from '@/utils/dates'
import { statusText } from '@/wash/receipt/receipt'

function timeText(time?: Numeric) {
  const moment = readMoment(time)
  // Only a moment above 0 is written as a date; zero, a negative number or NaN gives '--'.
  return moment > 0 ? getDateFormat(moment, 'Y-M-D H:I:S') : '--'
}

export const OrderTimes = ({ order }: { order: OrderBaseInfo }) => (
  <Card>
    <Facts
      facts={{
        开始时间: timeText(order.serviceStartTime),
        完成时间: timeText(order.serviceEndTime),
        订单编号: <OrderNumber number={order.orderNo} />,
        订单状态: statusText(order),
      }}
    />
  </Card>
)
