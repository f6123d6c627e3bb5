/*
 * Lists the given times of an order, followed by its number and status.
 */
import type { OrderBaseInfo } from '@/api/washOrders'
import { Facts, OrderNumber } from '@/components/order/Facts'
import { Card } from '@/components/parts/Card'
import { getDateFormat } from '@/utils/dates'

/**
 * A time that can't be formatted shows as two dashes.
 */
const timeText = (time?: number) => getDateFormat(time, 'Y-M-D H:I:S') || '--'

interface OrderTimesProps {
  order: OrderBaseInfo
  status?: string
  /**
   * The keys are the labels on the screen, in the order they are given.
   */
  times: Record<string, number | undefined>
}

export const OrderTimes = ({ order, status, times }: OrderTimesProps) => (
  <Card>
    <Facts
      facts={{
        ...Object.fromEntries(Object.entries(times).map(([name, time]) => [name, timeText(time)])),
        订单编号: <OrderNumber number={order.orderNo} />,
        订单状态: status,
      }}
    />
  </Card>
)
