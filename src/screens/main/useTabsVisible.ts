import { useEffect, useState } from 'react'
import { useSelector } from '@/models/useSelector'

/** The bar hides only while an app that started without a network waits for its first connection. */
export function useTabsVisible() {
  const { isConnected, online } = useSelector(({ netinfoModel }) => netinfoModel)
  const [started, setStarted] = useState(false)
  useEffect(() => {
    if (isConnected && online !== false) setStarted(true)
  }, [isConnected, online])
  return started || isConnected
}
