import { enum_micro_order_status as Status } from '@/constants/orders'

interface FailedStart {
  /** Seconds in which the machine may be asked once more. */
  left: number
  asked: boolean
  /** What the service last said of the order. */
  status?: number
}

const REFUNDED: readonly (number | undefined)[] = [Status.ORDER_ALL_REFUNDED, Status.ORDER_PART_REFUNDED]

export const waitsForStart = (status?: number) => status === undefined || status === Status.ORDER_PAYED

/** What the driver reads, and whether the button restarts the machine or leads back. */
export function failureView({ left, asked, status }: FailedStart) {
  if (REFUNDED.includes(status)) return { line: '洗车费用已退还至您的账户', action: 'back' } as const
  if (status === Status.ORDER_WAIT_REFUND) return { line: '洗车费用正在退还', action: 'back' } as const
  if (!waitsForStart(status)) return { line: '订单已结束', action: 'back' } as const
  if (left === 0) return { line: '系统将自动退款，请稍后在“订单”中查看', action: 'back' } as const
  const line = asked ? '正在重新启动，请稍候' : '请重试启动，或等待 1 分钟后系统将自动退款'
  return { line, action: asked ? 'wait' : 'restart' } as const
}
