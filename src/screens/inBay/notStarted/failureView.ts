import { enum_micro_order_status as Status } from '@/constants/orders'

interface FailedStart {
  /** Seconds in which the driver can still restart the machine. */
  left: number
  asked: boolean
  /** Undefined before the first answer, null if the service finds no such order of this driver. */
  status?: number | null
  isPaid?: boolean
}

const PAID_BACK = '洗车费用已退还至您的账户'
const refunds: Record<number, string | undefined> = {
  [Status.ORDER_PAYED]: '系统将自动退款，请稍后在“订单”中查看',
  [Status.ORDER_WAIT_REFUND]: '洗车费用正在退还',
  [Status.ORDER_ALL_REFUNDED]: PAID_BACK,
  [Status.ORDER_PART_REFUNDED]: PAID_BACK,
}

export const waitsForStart = (status?: number | null) => status === undefined || status === Status.ORDER_PAYED

export function failureView({ left, asked, status, isPaid }: FailedStart) {
  if (status === null) return { title: '未找到订单', line: '请重新扫码下单，或在“订单”中查看', action: 'back' } as const
  const title = '启动失败'
  if (status === undefined) {
    const line = left === 0 ? '网络异常，请在“订单”中查看结果' : '正在确认订单状态'
    return { title, line, action: left === 0 ? 'back' : 'wait' } as const
  }
  if (waitsForStart(status) && left > 0) {
    const line = asked ? '正在重新启动，请稍候' : `请重试启动${isPaid ? '，或等待 1 分钟后系统将自动退款' : ''}`
    return { title, line, action: asked ? 'wait' : 'restart' } as const
  }
  const refund = refunds[status]
  const line = refund && !isPaid ? '请重新扫码尝试' : (refund ?? '订单已结束')
  return { title, line, action: 'back' } as const
}
