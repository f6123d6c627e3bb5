import { useLayoutEffect, useRef } from 'react'

function* elementsBelow(layer: Element) {
  for (let part: Element | null = layer; part && part !== document.body; part = part.parentElement)
    for (let below = part.previousElementSibling; below; below = below.previousElementSibling)
      if (below instanceof HTMLElement && !below.inert) yield below
}

/** Keeps keys and screen readers in a layer while it stands; what opened it gets the focus back. */
export function useTopLayer() {
  const ref = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const layer = ref.current
    if (!layer) return
    const opener = document.activeElement
    const covered = [...elementsBelow(layer)]
    for (const element of covered) element.inert = true
    // closes the phone's keyboard, and a key can't press the button below a second time
    if (!layer.contains(opener)) layer.focus({ preventScroll: true })
    return () => {
      for (const element of covered) element.inert = false
      // an input would bring the phone's keyboard back
      if (opener instanceof HTMLButtonElement) opener.focus({ preventScroll: true })
    }
  }, [])
  return ref
}
