// Both functions stand as text in the page, so they can use nothing from outside.

/** Runs before the first paint: says whether the outline of the main page fits, and keeps taps on it. */
export function receiveDriver(guest: string) {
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

/** At the page's end: fetches the app at once and lets it run after the first paint, when its styles are there too. */
export function startAfterPaint(scripts: string[], run: () => void) {
  for (const href of scripts)
    document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', crossOrigin: '', href }))
  function start() {
    const styles = document.querySelector<HTMLLinkElement>('link[rel=stylesheet]')
    if (!styles) return run()
    styles.onload = run
    styles.onerror = run
    styles.disabled = false
  }
  if (document.hidden || document.documentElement.classList.contains('elsewhere')) return start()
  requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(start)))
}
