import { useEffect, useState } from 'react'
import { useLatest } from '@/platform/page'
import { useLonger } from '@/platform/timing'
import type { LoadingState } from './storeTypes'
import { useSelector } from './useSelector'

/** In milliseconds. A shorter pause between two requests still counts as loading. */
const CALM = 500
const FIRST_CHECK = 300

function isBusy({ global, models, effects }: LoadingState, name?: string) {
  if (!name) return global
  return !!(name.indexOf('/') > 0 ? effects : models)[name]
}

/** `name` is an effect, such as "userModel/getUserInfo", or a model. Without it, every effect counts. */
export function useLoading(name?: string) {
  const running = useSelector(({ loading }) => isBusy(loading, name))
  return useLonger(running, CALM)
}

export function useFirstLoading() {
  const [first, setFirst] = useState(true)
  const busy = useLoading()
  const check = useLatest(() => busy || setFirst(false))
  useEffect(() => {
    if (!first) return
    const timer = setInterval(check, FIRST_CHECK)
    return () => clearInterval(timer)
  }, [first, check])
  return first
}
