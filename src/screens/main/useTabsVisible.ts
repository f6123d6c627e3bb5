import { useEffect, useState } from 'react'
import { useSelector } from '@/models/useSelector'

/** The tab bar is hidden only if the app has started without a network and never had one since. */
export function useTabsVisible() {
  const { isConnected, online } = useSelector(({ netinfoModel }) => netinfoModel)
  const [started, setStarted] = useState(false)
  useEffect(() => {
    if (isConnected && online !== false) setStarted(true)
  }, [isConnected, online])
  return started || isConnected
}
