declare global {
  interface Window {
    /** Offers to load the app again. Set where the page's own HTML loads the first screen's files. */
    offerRetry?: () => void
  }
}

/**
 * Asks for the page first: without a network the browser would show its own error, and a web view may offer no way back
 * from there. `files` are fetched past the browser's cache, which also keeps a file that came broken, as while a new
 * version is copied to the server. Written into the page as text, so it can use nothing from outside.
 */
export async function reloadApp(files: string[] = [], isNeeded = () => true) {
  const ask = (address: string, longest: number) =>
    fetch(address, { cache: 'reload', signal: AbortSignal.timeout(longest) })
  const { ok, status } = await ask(location.href, 15_000)
  if (!ok) throw new Error(`the app can't be had: ${status}`)
  // read to their end, because the browser keeps only whole files
  await Promise.all(files.map(async file => (await ask(file, 60_000)).blob()))
  if (!isNeeded()) return
  location.reload()
  // the old page still runs until the new one comes, and a second reload would begin that one anew
  await new Promise(() => {})
}
