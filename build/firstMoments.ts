/** A page that codes on machines lead to. */
export interface ScannedPage {
  paths: string[]
  screen: string
  outline: string
  files: string[]
}

interface FirstFiles {
  /** What every page needs. */
  app: string[]
  /** The one of them that needs no other: it runs while the rest is still on its way. */
  session: string
  mainPage: string[]
  scannedPages: ScannedPage[]
}

// Both functions stand as text in the page, so they can use nothing from outside.

/** Runs before the first paint: says whether the outline of the main page fits, and keeps taps on it. */
export function receiveDriver(guest: string) {
  const { classList } = document.documentElement
  const isMain = () => /^(#\/?(pages\/index\/index(\?(?!.*tabIndex=).*)?)?)?$/.test(location.hash)
  if (!isMain()) return classList.add('elsewhere')
  try {
    const user = localStorage.getItem('w_userid')
    if (user && user !== guest) classList.add('driver')
  } catch {
    // a browser that keeps nothing knows no driver
  }
  document.onclick = tap => {
    // a page that has opened meanwhile takes its taps itself
    window.earlyTap = isMain() ? tap : undefined
  }
}

/**
 * Stands before the main page's outline: shows that of a page that a code has led to, asks the service, fetches the app
 * with the first page's own files, and lets it run after the first paint, when its styles are there too.
 */
export function openFirstPage(
  { app, session, mainPage, scannedPages }: FirstFiles,
  load: (file: string) => Promise<unknown>,
  ask: (screen?: string) => void,
  openAnew: () => Promise<void>,
) {
  const isMain = !document.documentElement.classList.contains('elsewhere')
  const path = location.hash.replace(/^#\/?/, '/').split('?')[0]
  const scanned = scannedPages.find(({ paths }) => paths.includes(path))

  const own = document.currentScript
  const place = own?.parentElement
  /** The app can't be fetched: nothing would ever take the outline's place. */
  function offerRetry() {
    // the app may have come after all
    if (!place || !own.isConnected) return
    place.innerHTML =
      '<p style="margin: 30vh 24px; font: 16px/3 sans-serif; text-align: center">网络异常，请重试<br><button style="padding: 0 32px; border-radius: 8px; background: #fde02f">重试</button></p>'
    const button = place.querySelector('button') as HTMLButtonElement
    async function tryAgain() {
      if (!button.isConnected) return
      button.textContent = '加载中…'
      await openAnew().catch(() => undefined)
      button.textContent = '重试'
    }
    button.onclick = tryAgain
    addEventListener('online', tryAgain)
    // what isn't lost may be broken, and no better the next time
    if (window.startAnew) setInterval(tryAgain, 4000)
  }
  /** The main page has loaded without the app. For any other, a script element holds the load event back until then. */
  function run(src: string) {
    if (isMain) return load(src).catch(offerRetry)
    const script = { type: 'module', crossOrigin: '', src, onerror: offerRetry }
    document.head.append(Object.assign(document.createElement('script'), script))
  }
  function fetchFiles() {
    ask(scanned?.screen)
    // first of all, so that it comes first
    run(session)
    for (const href of [...app, ...(isMain ? mainPage : (scanned?.files ?? []))]) {
      const kind = href.endsWith('.css') ? { rel: 'preload', as: 'style' } : { rel: 'modulepreload' }
      const onerror = () => {
        window.startAnew = offerRetry
      }
      document.head.append(Object.assign(document.createElement('link'), { ...kind, crossOrigin: '', href, onerror }))
    }
  }
  function start() {
    const styles = document.querySelector<HTMLLinkElement>('link[rel=stylesheet]')
    const runApp = () => run(app[0] as string)
    if (!styles) return runApp()
    styles.onload = runApp
    // without them all pages would lie over each other
    styles.onerror = offerRetry
    styles.disabled = false
  }

  setTimeout(offerRetry, 20_000)
  if (!isMain) fetchFiles()
  if (scanned) document.currentScript?.insertAdjacentHTML('afterend', scanned.outline)
  addEventListener('DOMContentLoaded', () => {
    // nothing is to come before the main page's outline
    if (isMain) fetchFiles()
    if (document.hidden || !(isMain || scanned)) start()
    else requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(start)))
  })
}
