import { useEffect, useRef, useState } from 'react'
import { type Answer, dataOf, failureText } from '@/api/answer'
import { ArmWork } from '@/constants/machine'
import { showToast } from '@/platform/dialogs'
import { inTime } from '@/utils/inTime'

/** A machine that obeys has begun to move within this time. */
const TIME_TO_BEGIN = 10_000
const TIME_TO_ARRIVE = 60_000

/** The state of such a machine doesn't change when it begins to move. */
const isAway = (workStatus?: string) => workStatus === ArmWork.stopped || workStatus === ArmWork.unusable

/** `isResetting` lasts until the machine has arrived, reports that it can't, or has done nothing for too long. */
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

  // the state alone doesn't stop the second of two quick taps
  const isAsking = useRef(false)
  /** Resolves with whether the service has passed the command on. */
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
  return {
    isResetting: !!stage,
    reset,
    /** `hasArrived`: the machine is back, also if somebody else sent it. Its last known state may still be the old one. */
    settle: (hasArrived?: boolean) => setStage(hasArrived && isAway(workStatus) ? 'moving' : undefined),
  }
}

export type Reset = ReturnType<typeof useReset>
