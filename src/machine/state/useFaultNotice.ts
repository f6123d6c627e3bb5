import { useEffect } from 'react'
import { ArmWork } from '@/constants/machine'
import { useLatest } from '@/platform/page'

/** In milliseconds. An answer from before the fault may still call an arm washing that has stopped since. */
const UNTIL_SURE = 10_000

/**
 * The notice of a fault would cover the pause button of an arm that washes. Returns whether it is hidden; `forget` is
 * called once the arm washes on.
 */
export function useFaultNotice(isFault: boolean, workStatus: ArmWork | undefined, forget: () => void) {
  const isHidden = isFault && workStatus === ArmWork.washing
  const latest = useLatest(forget)
  useEffect(() => {
    if (!isHidden) return
    const timer = setTimeout(latest, UNTIL_SURE)
    return () => clearTimeout(timer)
  }, [isHidden, latest])
  return isHidden
}
