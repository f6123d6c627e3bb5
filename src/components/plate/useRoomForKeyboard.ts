import { useEffect, useRef } from 'react'
import { usePage } from '@/platform/page'

/** The keyboard with all its rows, and a little air. */
const KEYBOARD = 390

/** While the keyboard is open, the dialog or page moves up as far as the element would lie under it. */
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
