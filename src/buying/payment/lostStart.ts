import { enum_micro_order_status as Status } from '@/constants/orders'

const PAID_BACK = '洗车机启动失败，洗车费用已退还至您的账户，请重新扫码尝试。'

const texts: Record<number, string | undefined> = {
  [Status.ORDER_WAIT_REFUND]: '洗车机启动失败，洗车费用正在退还，请重新扫码尝试。',
  [Status.ORDER_ALL_REFUNDED]: PAID_BACK,
  [Status.ORDER_PART_REFUNDED]: PAID_BACK,
  [Status.ORDER_CLOSE]: '订单已关闭，请重新下单',
}

/** What to tell the driver of an order that has ended without its wash, and where the money is. */
export const lostStartText = (orderStatus = 0) => texts[orderStatus] ?? '洗车机启动异常'
