import { noteTap } from './taps'

declare global {
  interface Window {
    earlyTap?: { clientX: number; clientY: number }
  }
}

/** Repeats a tap on the page's own HTML, which has its buttons where the app now draws them. */
export function repeatEarlyTap() {
  const { earlyTap } = window
  document.onclick = null
  window.earlyTap = undefined
  if (!earlyTap) return
  const { clientX, clientY } = earlyTap
  const button = document.elementFromPoint(clientX, clientY)?.closest('button')
  if (!button) return
  noteTap({ clientX, clientY, timeStamp: performance.now(), target: button })
  button.click()
}
