declare global {
  interface Window {
    /** Offers to load the app again. Set where the page's own HTML loads the first screen's files. */
    offerRetry?: () => void
    /** Tells the page's own HTML that the app's script has run. */
    hasAppBegun?: boolean
  }
}

/**
 * Asks for the page first: without a network the browser would show its own error, and a web view may offer no way back
 * from there. `files` are fetched past the browser's cache, which also keeps a file that came broken, as while a new
 * version is copied to the server. Written into the page as text, so it can use nothing from outside.
 */
export async function reloadApp(files: string[] = [], isNeeded = () => true) {
  /** Gives up after some seconds without a new byte: a slow file is waited for, one that hangs is not. */
  async function ask(address: string) {
    const connection = new AbortController()
    const wait = () => setTimeout(() => connection.abort(), 8000)
    let timer = wait()
    const { ok, status, body } = await fetch(address, { cache: 'reload', signal: connection.signal })
    const reader = body?.getReader()
    // read to its end, because the browser keeps only whole files
    while (reader && !(await reader.read()).done) {
      clearTimeout(timer)
      timer = wait()
    }
    clearTimeout(timer)
    return { ok, status }
  }
  const { ok, status } = await ask(location.href)
  if (!ok) throw new Error(`the app can't be had: ${status}`)
  await Promise.all(files.map(ask))
  if (!isNeeded()) return
  location.reload()
  // the old page still runs until the new one comes, and a second reload would begin that one anew; going back ends it
  await new Promise(resolve => addEventListener('popstate', resolve, { once: true }))
}
