import { useRef, useState } from 'react'
import { dataOf } from '@/api/answer'
import { getInServiceOrderOfOtherUserInfoApi, type IRefuelOrder } from '@/api/refuelling'
import { usePoll } from '@/platform/timing'
import { isFinished, isUnpaid } from '@/running/refuelOrder'

const EVERY = 5000
/** After this time the driver has surely left the lane. */
const TIME_TO_LEAVE = 5 * 60_000

/** The robot works for this driver, for nobody since the order has ended, or probably for the next driver. */
export type LaneTurn = 'ours' | 'free' | 'others'

export function useLaneTurn(stationId: string, order: IRefuelOrder | undefined): LaneTurn {
  const [next, setNext] = useState<'free' | 'gone'>()
  const endedAt = useRef(0)
  // in a state that the app doesn't know the driver keeps the button that stops the robot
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
