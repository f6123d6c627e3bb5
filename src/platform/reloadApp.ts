declare global {
  interface Window {
    /** Offers to load the app again. Set where the page's own HTML loads the first screen's files. */
    offerRetry?: () => void
  }
}

/**
 * Asks for the page first: without a network the browser would show its own error, and a web view may offer no way back
 * from there. Written into the page as text, so it can use nothing from outside.
 */
export async function reloadApp() {
  const { ok, status } = await fetch(location.href, { cache: 'reload', signal: AbortSignal.timeout(15_000) })
  if (!ok) throw new Error(`the app can't be had: ${status}`)
  location.reload()
}
