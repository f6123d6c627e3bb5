import { useEffect, useRef } from 'react'
import { usePage } from '@/platform/page'

/** The height of the keyboard plus some space above it, in px of the screen. */
const KEYBOARD = 390

/** While the keyboard is open, the page or dialog moves up so that the element stays visible. */
export function useRoomForKeyboard(open: boolean) {
  const element = useRef<HTMLDivElement>(null)
  const content = usePage()?.layer?.previousElementSibling
  useEffect(() => {
    const holder = element.current?.closest('[role="dialog"] > div') ?? content
    if (!open || !element.current || !(holder instanceof HTMLElement)) return
    const hidden = element.current.getBoundingClientRect().bottom + KEYBOARD - document.body.clientHeight
    if (hidden <= 0) return
    holder.style.transition = 'translate 220ms'
    holder.style.translate = `0 ${-hidden}px`
    return () => {
      holder.style.translate = ''
    }
  }, [open, content])
  return element
}
