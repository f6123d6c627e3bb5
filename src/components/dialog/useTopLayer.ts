import { useLayoutEffect, useRef } from 'react'

function* elementsBelow(layer: Element) {
  for (let part: Element | null = layer; part && part !== document.body; part = part.parentElement)
    for (let below = part.previousElementSibling; below; below = below.previousElementSibling)
      if (below instanceof HTMLElement && !below.inert) yield below
}

export function useTopLayer() {
  const ref = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const layer = ref.current
    if (!layer) return
    const opener = document.activeElement
    const covered = [...elementsBelow(layer)]
    for (const element of covered) element.inert = true
    // this closes the phone's keyboard, and Enter can't press the button below the layer a second time
    if (!layer.contains(opener)) layer.focus({ preventScroll: true })
    return () => {
      for (const element of covered) element.inert = false
      // only buttons get the focus back, since an input would open the phone's keyboard again
      if (opener instanceof HTMLButtonElement) opener.focus({ preventScroll: true })
    }
  }, [])
  return ref
}
