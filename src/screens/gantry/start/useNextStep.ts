import { useState } from 'react'
import { microCheckOrderAgreeRecordApi, microSaveOrderAgreeRecordApi } from '@/api/agreements'
import { dataOf, failureText } from '@/api/answer'
import { AgreementType } from '@/constants/orders'
import { showToast } from '@/platform/dialogs'
import { useBackAction, useWhenOnTop } from '@/platform/page'

interface NextStepFor {
  /** The driver stands at the station, or has been told what is wrong. */
  isHere: () => boolean
  onDone: () => void
}

/** Between parking and the order stands the checklist, for whoever hasn't put it away. */
export function useNextStep({ isHere, onDone }: NextStepFor) {
  const [isReading, read] = useState(false)
  const [isChecking, setChecking] = useState(false)
  const [isKnown, setKnown] = useState(true)
  const whenOnTop = useWhenOnTop()
  useBackAction(isReading, () => read(false))

  async function next() {
    if (!isHere()) return
    setChecking(true)
    try {
      const hasRead = await dataOf(microCheckOrderAgreeRecordApi({ type: AgreementType.PACKAFTER }))
      whenOnTop(() => (hasRead ? onDone() : read(true)))
    } catch (reason) {
      showToast(failureText(reason))
    }
    setChecking(false)
  }
  function finish() {
    if (isKnown) microSaveOrderAgreeRecordApi({ type: AgreementType.PACKAFTER }).catch(() => undefined)
    read(false)
    onDone()
  }
  return { isReading, isChecking, isKnown, switchKnown: () => setKnown(!isKnown), next, finish }
}
