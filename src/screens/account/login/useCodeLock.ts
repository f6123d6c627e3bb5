import { useState } from 'react'
import { usePageShow } from '@/platform/page'
import { getStorage, setStorage } from '@/platform/storage'
import { useCountdown } from '@/platform/timing'

const KEY = 'Q_CWMini_codeMin'
const SECONDS = 60

const readSentAt = () => getStorage<number>(KEY)

/** The seconds until the driver can ask for another SMS code. All login pages share them, also after a reload. */
export function useCodeLock() {
  const [sentAt, setSentAt] = useState(readSentAt)
  usePageShow(() => setSentAt(readSentAt()))
  const left = useCountdown(sentAt === undefined ? undefined : (sentAt + SECONDS) * 1000)
  const lock = () => {
    setStorage(KEY, Math.floor(Date.now() / 1000))
    setSentAt(readSentAt())
  }
  // if the phone's clock was put back, the driver would otherwise have to wait for hours
  return { left: left > SECONDS ? 0 : left, lock }
}
