import { useCallback, useRef, useState } from 'react'
import { failureText } from '@/api/answer'
import { useLatest } from '@/platform/page'

/** In milliseconds. A request may take longer, and its answer is still taken. */
const PATIENCE = 10_000

/**
 * An answer is dropped when a later question was answered first. After a failure, the last known data stays. `isSilent`:
 * a question that is newer than the data has failed, or has waited for too long.
 */
export function useReading<Data>(ask: (known?: Data) => Promise<Data | null | undefined>) {
  const [reading, setReading] = useState<{ data?: Data; failure?: string; reason?: unknown; isSilent?: boolean }>({})
  const questions = useRef({ asked: 0, answered: 0, unheard: 0, data: undefined as Data | undefined }).current
  const latest = useLatest(ask)
  const read = useCallback(async () => {
    const question = ++questions.asked
    const miss = (problem?: { failure: string; reason: unknown }) => {
      if (question < questions.answered) return
      questions.unheard = Math.max(questions.unheard, question)
      setReading(last => ({ ...last, ...problem, isSilent: true }))
    }
    const timer = setTimeout(miss, PATIENCE)
    try {
      const data = await latest(questions.data)
      if (question < questions.answered) return questions.data
      Object.assign(questions, { answered: question, data: data ?? questions.data })
      setReading({ data: questions.data, isSilent: questions.unheard > question })
    } catch (reason) {
      miss({ failure: failureText(reason), reason })
    } finally {
      clearTimeout(timer)
    }
    return questions.data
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
