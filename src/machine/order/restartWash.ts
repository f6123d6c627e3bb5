import { succeeded } from '@/api/answer'
import { restartWashorderAPI } from '@/api/washOrders'
import { say } from '@/buying/payment/PurchaseWatch'
import { failedStart, restarted } from '@/buying/payment/purchase'
import { orderOf, setStage } from '@/buying/payment/purchases'
import { inTime } from '@/utils/inTime'

/** In milliseconds. Afterwards the driver may try again; the order shows whether the machine has started. */
const TIME_TO_ANSWER = 10_000

export async function restartWash(subject: string) {
  const failed = orderOf(subject)
  if (failed?.paidSince === undefined || failed.start?.stage !== 'failed') return
  setStage(subject, { ...failed, start: { ...failed.start, stage: 'restarting' } })
  const answer = await inTime(restartWashorderAPI({ orderId: failed.orderId }), TIME_TO_ANSWER).catch(() => undefined)
  const order = orderOf(subject)
  // the order may have started or ended while the service was asked
  if (order?.paidSince === undefined || order.start?.stage !== 'restarting') return
  setStage(subject, { ...order, start: succeeded(answer) ? restarted(order.start) : failedStart(order.start) })
  if (!succeeded(answer)) say(order, '洗车机启动失败，请重新尝试。')
}
