import { useState } from 'react'
import { usePageShow } from '@/platform/page'
import { getStorage, setStorage } from '@/platform/storage'
import { useCountdown } from '@/platform/timing'

const KEY = 'Q_CWMini_codeMin'
const SECONDS = 60

const readSentAt = () => getStorage<number>(KEY)

/** The seconds until another SMS code can be asked for. They outlive the page, and all login pages share them. */
export function useCodeLock() {
  const [sentAt, setSentAt] = useState(readSentAt)
  usePageShow(() => setSentAt(readSentAt()))
  const left = useCountdown(sentAt === undefined ? undefined : (sentAt + SECONDS) * 1000)
  const lock = () => {
    setStorage(KEY, Math.floor(Date.now() / 1000))
    setSentAt(readSentAt())
  }
  // a clock that was put back must not lock the driver out
  return { left: left > SECONDS ? 0 : left, lock }
}
