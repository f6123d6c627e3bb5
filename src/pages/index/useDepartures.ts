import { useState } from 'react'
import { useSelector } from '@/models/useSelector'

/** Counts the drivers who have left: what a panel still holds belongs to the one before. */
export function useDepartures() {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId || 0)
  const [{ last, count }, setSeen] = useState({ last: userId, count: 0 })
  if (last !== userId) setSeen({ last: userId, count: last ? count + 1 : count })
  return count
}
