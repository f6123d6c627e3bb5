declare global {
  interface Window {
    /** Says that the app can't be fetched, and loads it anew. There once a file of the start is lost. */
    startAnew?: () => void
  }
}

/**
 * Loads the app anew at the same address, once its page can be had: without a network the browser would show an error of
 * its own, and a web view may have no way back from that. The page's own HTML has this function as text, so it can use
 * nothing from outside.
 */
export async function openAnew() {
  const { ok, status } = await fetch(location.href, { cache: 'reload', signal: AbortSignal.timeout(15_000) })
  if (!ok) throw new Error(`the app can't be had: ${status}`)
  location.reload()
}
