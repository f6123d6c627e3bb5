declare global {
  interface Window {
    /** The last tap on the outline, for the app to carry out. */
    earlyTap?: { clientX: number; clientY: number }
  }
}

/**
 * Stands as text in the page's head and runs before its first paint, so it can use nothing from outside. Says whether
 * the outline of the main page fits, and keeps taps on it.
 */
export function firstMoments(guest: string) {
  const { classList } = document.documentElement
  if (!/^(#\/?(pages\/index\/index(\?(?!.*tabIndex=).*)?)?)?$/.test(location.hash)) return classList.add('elsewhere')
  try {
    const user = localStorage.getItem('w_userid')
    if (user && user !== guest) classList.add('driver')
  } catch {
    // a browser that keeps nothing knows no driver
  }
  document.onclick = tap => {
    window.earlyTap = tap
  }
}

/** Stands at the page's end. The app's script would hold up the outline's paint, so it runs right after that. */
export function startAfterPaint(start: () => void) {
  if (document.hidden || document.documentElement.classList.contains('elsewhere')) return start()
  requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(start)))
}
