declare global {
  interface Window {
    /** The last tap on the page's own HTML, for the app to carry out. */
    earlyTap?: { clientX: number; clientY: number }
  }
}

/** Carries out a tap that came while only the page's own HTML stood there; everything lies where it lay then. */
export function repeatEarlyTap() {
  const { earlyTap } = window
  document.onclick = null
  window.earlyTap = undefined
  if (!earlyTap) return
  document.elementFromPoint(earlyTap.clientX, earlyTap.clientY)?.closest('button')?.click()
}
