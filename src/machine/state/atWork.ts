import { useState } from 'react'
import { dataOf } from '@/api/answer'
import { getWashorderLastAPI } from '@/api/washOrders'
import { pages } from '@/constants/pages'
import { useReading } from '@/loading/useReading'
import { useSelector } from '@/models/useSelector'
import { useCountdown, usePoll } from '@/platform/timing'
import { findRefuelling } from '@/running/refuelOrder'
import { findRental } from '@/running/rentedBay'
import { isServing } from '@/running/washProgress'
import { checkHomings, knownHomings, lastHoming } from './homing'
import { useHasMachineBar } from './machineBars'

/** The arm of such a machine may be moving, and only the machine's own page can stop it. */
export async function findMachinePage() {
  const rental = await findRental()
  if (rental) return pages.rentedBay.inUse(rental)
  const refuelling = await findRefuelling()
  return refuelling && pages.refuelling.progress(refuelling)
}

async function isWashing() {
  const order = await dataOf(getWashorderLastAPI())
  return !!order && isServing(order)
}

/** In milliseconds: the pause between two questions, and the longest time that the first answer is waited for. */
const EVERY = 10_000
const PATIENCE = 8000

/** True once no machine works for the driver, whatever page is open, or if that isn't known after some seconds. */
export function useNoMachineAtWork() {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const wash = useReading(async () => ({ isAtWork: await isWashing() }))
  const other = useReading(async () => ({ isAtWork: !!(await findMachinePage()) }))
  const homings = useReading(checkHomings)
  usePoll(() => Promise.all([wash.read(), other.read()]), userId ? EVERY : null)
  // guests can send a machine home, too
  usePoll(homings.read, EVERY)
  const [latest] = useState(() => Date.now() + PATIENCE)
  const isLate = useCountdown(latest) === 0
  const hasBar = useHasMachineBar()
  if (hasBar || lastHoming(knownHomings())) return false
  return userId === 0 || [wash, other].every(({ data }) => (data ? !data.isAtWork : isLate))
}
