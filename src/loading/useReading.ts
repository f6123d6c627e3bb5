import { useCallback, useRef, useState } from 'react'
import { failureText } from '@/api/answer'
import { useLatest } from '@/platform/page'

/** An answer is dropped when a later question was answered first. After a failure, the last known data stays. */
export function useReading<Data>(ask: (known?: Data) => Promise<Data | null | undefined>) {
  const [reading, setReading] = useState<{ data?: Data; failure?: string; reason?: unknown }>({})
  const questions = useRef({ asked: 0, answered: 0, data: undefined as Data | undefined }).current
  const latest = useLatest(ask)
  const read = useCallback(async () => {
    const question = ++questions.asked
    try {
      const data = await latest(questions.data)
      if (question < questions.answered) return
      Object.assign(questions, { answered: question, data: data ?? questions.data })
      setReading({ data: questions.data })
    } catch (reason) {
      if (question > questions.answered) setReading({ data: questions.data, failure: failureText(reason), reason })
    }
  }, [questions, latest])
  /** For news that the machine has sent itself: answers to earlier questions are older and no longer count. */
  const patch = useCallback(
    (news: Partial<Data>) => {
      if (!questions.data) return void read()
      const data = { ...questions.data, ...news }
      Object.assign(questions, { answered: ++questions.asked, data })
      setReading({ data })
    },
    [questions, read],
  )
  return { ...reading, read, patch }
}
