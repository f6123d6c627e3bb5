/*
 * Reads three facts about an order that its own polling doesn't bring: the detailed record, the
 * evaluation and whether the agreement is signed. Each has its own reading and its own polls, so
 * one that fails is retried without the others.
 */
import { microGetOrderAgreeRecordApi } from '@/api/agreements'
import { dataOf, listOf } from '@/api/answer'
import { queryEvaluationApi } from '@/api/evaluation'
import { getMicroOrderDetailAPI } from '@/api/washOrders'
import { AgreementType } from '@/constants/orders'
import { useReading } from '@/loading/useReading'
import { usePoll } from '@/platform/timing'

const UNTIL_KNOWN = 5000

/** These facts seldom change, so they are read again only when the driver comes back. */
export function useOrderFacts(orderId: string) {
  const record = useReading(() => dataOf(getMicroOrderDetailAPI({ orderId })))
  usePoll(record.read, orderId && !record.data ? UNTIL_KNOWN : null, { behind: true })
  // The wrapper tells an answer without an evaluation from no answer yet: data is then an object
  // with an empty saved, not undefined. The page offers its evaluation banner only in the first
  // case.
  const evaluation = useReading(async () => ({ saved: await dataOf(queryEvaluationApi({ orderId })) }))
  const signed = useReading(async () =>
    (await listOf(microGetOrderAgreeRecordApi({ orderId }))).some(({ type }) => type === AgreementType.AGREEMENT),
  )
  usePoll(evaluation.read, orderId ? Number.POSITIVE_INFINITY : null)
  usePoll(signed.read, orderId ? Number.POSITIVE_INFINITY : null)
  // Runs beside the poll above only while the last reading has failed, and null switches it off
  // again after a success.
  usePoll(evaluation.read, evaluation.failure ? UNTIL_KNOWN : null)
  usePoll(signed.read, signed.failure ? UNTIL_KNOWN : null)
  // isSigned is false while the answer is still open, too.
  return { record: record.data, evaluation: evaluation.data, isSigned: !!signed.data }
}
