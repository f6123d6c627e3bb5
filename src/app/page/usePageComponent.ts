/*
 * Starts an entry's load when it has no component yet and renders again once that settles. The
 * component itself is read from the entry; the state only tells of failure.
 */
import { useCallback, useEffect, useState } from 'react'
import type { PageEntry } from '../pageRegistry'

/** The page's component, fetched on first use. */
export function usePageComponent(entry?: PageEntry) {
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading')
  const fetchIt = useCallback(() => {
    if (!entry?.load || entry.component) return
    setState('loading')
    entry.load().then(
      () => setState('ready'),
      () => setState('failed'),
    )
  }, [entry])
  useEffect(fetchIt, [fetchIt])
  return { Component: entry?.component, failed: state === 'failed', retry: fetchIt }
}
