/*
 * Looks at the video again and again until a code turns up, then hands it to `onCode`. Each look
 * is scheduled after the one before has finished, so two never overlap.
 */
import { type RefObject, useEffect, useRef } from 'react'
import { openCodeReader } from '@/platform/codeReader'
import { dialogs } from '@/platform/dialogs'
import { useLatest } from '@/platform/page'

const SETTLE = 300
const BETWEEN_LOOKS = 100
const AFTER_CODE = 5000

/** The reader pauses until `onCode` is done and some seconds more, and while a dialog is open. */
export function useCodeReader(
  video: RefObject<HTMLVideoElement | null>,
  active: boolean,
  onCode: (text: string) => Promise<unknown>,
) {
  // Kept outside the effect so that a restart respects the pause: with a code read at 10 000 ms
  // and a restart at 12 000, the first look waits 3000 ms instead of SETTLE.
  const resumes = useRef(0)
  const latest = useLatest(onCode)
  useEffect(() => {
    if (!active) return
    const reader = openCodeReader()
    let stopped = false
    let timer = setTimeout(look, Math.max(SETTLE, resumes.current - performance.now()))
    async function look() {
      const { read } = await reader
      const seen = dialogs.getState().modals.length > 0 ? null : video.current
      const code = seen ? await read(seen) : undefined
      // A code read after the stop is dropped.
      if (stopped) return
      if (code) {
        resumes.current = performance.now() + AFTER_CODE
        await latest(code)
        if (stopped) return
      }
      timer = setTimeout(look, code ? AFTER_CODE : BETWEEN_LOOKS)
    }
    return () => {
      stopped = true
      clearTimeout(timer)
      reader.then(({ close }) => close())
    }
  }, [active, video, latest])
}
