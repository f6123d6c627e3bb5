import { useEffect, useRef, useState } from 'react'

/** How much of the map an element at its foot covers, in px of the screen: the middle of the rest is what one looks at. */
export function useCovered<Box extends HTMLElement>() {
  const box = useRef<Box>(null)
  const [covered, setCovered] = useState(0)
  useEffect(() => {
    if (!box.current) return
    const observer = new ResizeObserver(([entry]) => entry && setCovered(entry.contentRect.height))
    observer.observe(box.current)
    return () => observer.disconnect()
  }, [])
  return { box, covered }
}
