import { useCallback, useRef, useState } from 'react'
import { failureText } from '@/api/answer'
import { useLatest } from '@/platform/page'
import { inTime } from '@/utils/inTime'

/**
 * What the service says of something that changes. Questions may overlap, as when a message comes during a poll: an
 * answer counts unless a later question was answered before it. Without an answer, what was known stays.
 */
export function useReading<Data>(ask: (known?: Data) => Promise<Data | null | undefined>) {
  const [reading, setReading] = useState<{ data?: Data; failure?: string; reason?: unknown }>({})
  const questions = useRef({ asked: 0, answered: 0, data: undefined as Data | undefined }).current
  const latest = useLatest(ask)
  const read = useCallback(async () => {
    const question = ++questions.asked
    try {
      const data = await inTime(latest(questions.data))
      if (question < questions.answered) return
      Object.assign(questions, { answered: question, data: data ?? questions.data })
      setReading({ data: questions.data })
    } catch (reason) {
      if (question > questions.answered) setReading({ data: questions.data, failure: failureText(reason), reason })
    }
  }, [questions, latest])
  /** The machine itself has told a part of it: answers to earlier questions are out of date. */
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
