import { useEffect, useReducer, useState } from 'react'
import { useLatest } from '@/platform/page'

interface Outcome<Data> {
  key: number | string
  round: number
  data?: Data
  failed: boolean
  failure?: unknown
}

/**
 * Loads something for a key, and anew for each other key; without one it waits. `left` says whether an answer comes
 * too late to count. What was loaded stays while the same key is loaded again, and when that fails.
 */
export function useLoad<Data>(key: number | string | undefined, load: (left: () => boolean) => Promise<Data>) {
  const [outcome, setOutcome] = useState<Outcome<Data>>()
  const [round, reload] = useReducer((count: number) => count + 1, 0)
  const latest = useLatest(load)
  useEffect(() => {
    if (key === undefined) return
    let left = false
    latest(() => left).then(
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
    /** What the load failed with. */
    failure: settled ? known.failure : undefined,
    reload,
    /** For a poll: a slow answer is waited for instead of asked for again. */
    repeat: async () => settled && reload(),
  }
}
