import { useEffect, useReducer, useState } from 'react'
import { wasLost } from '@/api/answer'
import { useLatest } from '@/platform/page'

interface Outcome<Data> {
  key: number | string
  round: number
  data?: Data
  failed: boolean
  failure?: unknown
}

export type Load<Data> = ReturnType<typeof useLoad<Data>>

/**
 * The data stays while the same key is loaded again, even when that fails. After `left()` the answer is dropped. `load`
 * must only ask: what the network has lost is asked for once more.
 */
export function useLoad<Data>(key: number | string | undefined, load: (left: () => boolean) => Promise<Data>) {
  const [outcome, setOutcome] = useState<Outcome<Data>>()
  const [round, reload] = useReducer((count: number) => count + 1, 0)
  const latest = useLatest(load)
  useEffect(() => {
    if (key === undefined) return
    let left = false
    const ask = () => latest(() => left)
    const answer = ask().catch(failure => {
      if (left || !wasLost(failure)) throw failure
      return ask()
    })
    answer.then(
      data => left || setOutcome({ key, round, data, failed: false }),
      failure =>
        left ||
        setOutcome(known => ({
          key,
          round,
          data: known?.key === key ? known.data : undefined,
          failed: true,
          failure,
        })),
    )
    return () => {
      left = true
    }
  }, [key, round, latest])
  const known = outcome && outcome.key === key ? outcome : undefined
  const settled = known?.round === round
  return {
    data: known?.data,
    settled,
    failed: settled && known.failed,
    failure: settled ? known.failure : undefined,
    reload,
    /** For a poll: doesn't ask again while an answer is still on its way. */
    repeat: async () => settled && reload(),
  }
}
