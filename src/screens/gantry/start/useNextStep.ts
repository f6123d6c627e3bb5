/*
 * Leads a parked driver to `onDone`, with the safety checklist in between if it hasn't been read.
 * `next` checks the position first and then the record, and `finish` closes the list that `next`
 * has opened.
 */
import { useState } from 'react'
import { microCheckOrderAgreeRecordApi, microSaveOrderAgreeRecordApi } from '@/api/agreements'
import { dataOf, failureText } from '@/api/answer'
import type { Id } from '@/api/records'
import { AgreementType } from '@/constants/orders'
import { useLoad } from '@/loading/useLoad'
import { showToast } from '@/platform/dialogs'
import { useBackAction, useWhenOnTop } from '@/platform/page'

interface NextStepFor {
  userId?: Id
  isParked: boolean
  isHere: () => boolean
  onDone: () => void
}

const hasReadChecklist = () => dataOf(microCheckOrderAgreeRecordApi({ type: AgreementType.PACKAFTER }))

export function useNextStep({ userId, isParked, isHere, onDone }: NextStepFor) {
  const [isReading, read] = useState(false)
  const [isChecking, setChecking] = useState(false)
  const [isKnown, setKnown] = useState(true)
  const whenOnTop = useWhenOnTop()
  // Loads as soon as the car is parked, so that `next` seldom has to wait for the answer.
  const checklist = useLoad(isParked ? `${userId}` : undefined, hasReadChecklist)
  useBackAction(isReading, () => read(false))

  async function next() {
    if (!isHere()) return
    setChecking(true)
    try {
      // With `??` a loaded `false` counts as an answer, and the service is asked again only when
      // there is none.
      const hasRead = checklist.data ?? (await hasReadChecklist())
      whenOnTop(() => (hasRead ? onDone() : read(true)))
    } catch (reason) {
      showToast(failureText(reason))
    }
    setChecking(false)
  }
  function finish() {
    // Not awaited, and a failure is dropped: the driver goes on either way. The reload lets a
    // later `next` see the new record.
    if (isKnown) microSaveOrderAgreeRecordApi({ type: AgreementType.PACKAFTER }).then(checklist.reload, () => undefined)
    read(false)
    onDone()
  }
  return { isReading, isChecking, isKnown, switchKnown: () => setKnown(!isKnown), next, finish }
}
