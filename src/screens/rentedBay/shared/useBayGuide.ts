/*
 * Opens a guide only once the service has answered without marking it as shown. `finish` hides it
 * at once, and a failure to save that is ignored.
 */
import { useState } from 'react'
import { dataOf } from '@/api/answer'
import { type BayGuide, getClientGuideShowApi, updateClientGuideShowApi } from '@/api/bay'
import { useLoad } from '@/loading/useLoad'

export function useBayGuide(guide: BayGuide) {
  const seen = useLoad(guide, () => dataOf(getClientGuideShowApi()))
  const [isDone, setDone] = useState(false)
  return {
    isOpen: seen.data !== undefined && !seen.data?.[guide] && !isDone,
    finish() {
      setDone(true)
      updateClientGuideShowApi({ clientGuideShowKey: guide }).catch(() => undefined)
    },
  }
}
