import { useEffect, useRef, useState } from 'react'
import { type Answer, dataOf, failureText } from '@/api/answer'
import { ArmWork } from '@/constants/machine'
import { showToast } from '@/platform/dialogs'
import { inTime } from '@/utils/inTime'

/** By then a machine that does as it is told has begun. */
const TIME_TO_BEGIN = 10_000
const TIME_TO_ARRIVE = 60_000

/** Nothing shows when such a machine begins. */
const isAway = (workStatus?: string) => workStatus === ArmWork.stopped || workStatus === ArmWork.unusable

/**
 * Sends the machine of a bay back to its place, which takes it a while. `isResetting` lasts until it has arrived, says
 * that it can't, or has done nothing for too long.
 */
export function useReset(workStatus: string | undefined, send: (code: string) => Promise<Answer>) {
  const [stage, setStage] = useState<'asked' | 'moving'>()
  useEffect(() => {
    if (!stage) return
    const timer = setTimeout(setStage, stage === 'moving' ? TIME_TO_ARRIVE : TIME_TO_BEGIN, undefined)
    return () => clearTimeout(timer)
  }, [stage])
  useEffect(() => {
    if (workStatus) setStage(current => current && (workStatus === ArmWork.stopped ? 'moving' : undefined))
  }, [workStatus])

  // the state alone would let the second of two quick taps through
  const isAsking = useRef(false)
  /** Completes with whether the service has passed it on; says so when it hasn't. */
  async function reset(code: string) {
    if (isAsking.current) return false
    isAsking.current = true
    setStage(isAway(workStatus) ? 'moving' : 'asked')
    const refusal = await inTime(dataOf(send(code)), TIME_TO_BEGIN).then(() => undefined, failureText)
    isAsking.current = false
    if (!refusal) return true
    setStage(undefined)
    showToast(refusal)
    return false
  }
  return { isResetting: !!stage, reset, settle: () => setStage(undefined) }
}

export type Reset = ReturnType<typeof useReset>
