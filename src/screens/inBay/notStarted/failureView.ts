import { enum_micro_order_status as Status } from '@/constants/orders'

interface FailedStart {
  /** Seconds in which the machine may be asked once more. */
  left: number
  asked: boolean
  /** What the service last said of the order: nothing yet, or null when it knows none of this driver's. */
  status?: number | null
}

const REFUNDED: readonly unknown[] = [Status.ORDER_ALL_REFUNDED, Status.ORDER_PART_REFUNDED]

export const waitsForStart = (status?: number | null) => status === undefined || status === Status.ORDER_PAYED

/** What the driver reads, and whether the button restarts the machine or leads back. */
export function failureView({ left, asked, status }: FailedStart) {
  if (status === null) return { title: '未找到订单', line: '请重新扫码下单，或在“订单”中查看', action: 'back' } as const
  const title = '启动失败'
  if (REFUNDED.includes(status)) return { title, line: '洗车费用已退还至您的账户', action: 'back' } as const
  if (status === Status.ORDER_WAIT_REFUND) return { title, line: '洗车费用正在退还', action: 'back' } as const
  if (!waitsForStart(status)) return { title, line: '订单已结束', action: 'back' } as const
  if (status === undefined) {
    const line = left === 0 ? '网络异常，请在“订单”中查看结果' : '正在确认订单状态'
    return { title, line, action: left === 0 ? 'back' : 'wait' } as const
  }
  if (left === 0) return { title, line: '系统将自动退款，请稍后在“订单”中查看', action: 'back' } as const
  const line = asked ? '正在重新启动，请稍候' : '请重试启动，或等待 1 分钟后系统将自动退款'
  return { title, line, action: asked ? 'wait' : 'restart' } as const
}
