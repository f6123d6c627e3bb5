import { useRef, useState } from 'react'
import { dataOf } from '@/api/answer'
import { getInServiceOrderOfOtherUserInfoApi, type IRefuelOrder } from '@/api/refuelling'
import { usePoll } from '@/platform/timing'
import { isFinished, isUnpaid } from '@/running/refuelOrder'

const EVERY = 5000
/** By then the driver has left the lane. */
const TIME_TO_LEAVE = 5 * 60_000

/** Whose robot it is: the driver's, nobody's since their order has ended, or the next driver's as far as one can tell. */
export type LaneTurn = 'ours' | 'free' | 'others'

export function useLaneTurn(stationId: string, order: IRefuelOrder | undefined): LaneTurn {
  const [next, setNext] = useState<'free' | 'gone'>()
  const endedAt = useRef(0)
  // a state that nobody knows is no reason to take the stop away
  const isOurs = !!order && !isUnpaid(order) && !isFinished(order)
  async function look() {
    endedAt.current ||= Date.now()
    const isTaken = !!(await dataOf(getInServiceOrderOfOtherUserInfoApi({ stationId })))
    setNext(isTaken || Date.now() > endedAt.current + TIME_TO_LEAVE ? 'gone' : 'free')
  }
  usePoll(look, stationId && order && !isOurs && next !== 'gone' ? EVERY : null)
  if (isOurs) return 'ours'
  return next === 'free' ? 'free' : 'others'
}
