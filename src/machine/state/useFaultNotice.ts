import { useEffect } from 'react'
import { ArmWork } from '@/constants/machine'
import { useLatest } from '@/platform/page'

/** In milliseconds, and longer than an answer may take. One from before the fault may still call the arm washing. */
const UNTIL_SURE = 12_000

interface ArmSeen {
  workStatus?: ArmWork
  isSilent?: boolean
}

/**
 * The notice of a fault would cover the pause button of an arm that washes. Returns whether it is hidden; `forget` is
 * called once answers have shown that the arm washes on.
 */
export function useFaultNotice(fault: string | undefined, { workStatus, isSilent }: ArmSeen, forget: () => void) {
  const isHidden = !!fault && workStatus === ArmWork.washing
  const seen = isHidden && !isSilent ? fault : undefined
  const latest = useLatest(forget)
  useEffect(() => {
    if (!seen) return
    const timer = setTimeout(latest, UNTIL_SURE)
    return () => clearTimeout(timer)
  }, [seen, latest])
  return isHidden
}
