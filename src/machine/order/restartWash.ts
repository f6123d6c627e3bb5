import { succeeded } from '@/api/answer'
import { restartWashorderAPI } from '@/api/washOrders'
import { say } from '@/buying/payment/PurchaseWatch'
import { failedStart, restarted } from '@/buying/payment/purchase'
import { orderOf, turn } from '@/buying/payment/purchases'
import { inTime } from '@/utils/inTime'

/** Then the order itself tells what became of the restart, and the driver may try again. */
const TIME_TO_ANSWER = 10_000

/** Asks the machine of a paid order to start once more. */
export async function restartWash(subject: string) {
  const failed = orderOf(subject)
  if (failed?.paidSince === undefined || failed.start?.stage !== 'failed') return
  turn(subject, { ...failed, start: { ...failed.start, stage: 'restarting' } })
  const answer = await inTime(restartWashorderAPI({ orderId: failed.orderId }), TIME_TO_ANSWER).catch(() => undefined)
  const order = orderOf(subject)
  // the order may have got on or ended meanwhile
  if (order?.paidSince === undefined || order.start?.stage !== 'restarting') return
  turn(subject, { ...order, start: succeeded(answer) ? restarted(order.start) : failedStart(order.start) })
  if (!succeeded(answer)) say(order, '洗车机启动失败，请重新尝试。')
}
