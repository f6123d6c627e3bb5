import { useEffect, useRef, useState } from 'react'

/** The height that a card covers at the foot of the map, in px of the screen. */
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
