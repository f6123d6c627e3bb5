export interface ScannedPage {
  paths: string[]
  screen: string
  outline: string
  files: string[]
}

interface FirstFiles {
  app: string[]
  /** Needs no other file, so it runs while the rest is still on its way. */
  session: string
  mainPage: string[]
  scannedPages: ScannedPage[]
}

// Both functions are written into the page as text, so they can use nothing from outside.

/** Runs before the first paint. */
export function receiveDriver(guest: string) {
  const { classList } = document.documentElement
  const isMain = () => /^(#\/?(pages\/index\/index(\?(?!.*tabIndex=).*)?)?)?$/.test(location.hash)
  if (!isMain()) return classList.add('elsewhere')
  try {
    const user = localStorage.getItem('w_userid')
    if (user && user !== guest) classList.add('driver')
  } catch {
    // a browser that stores nothing knows no driver
  }
  document.onclick = tap => {
    // when another page has opened meanwhile, it handles its taps itself
    window.earlyTap = isMain() ? tap : undefined
  }
}

/** Runs the app after the first paint, once its styles have arrived. */
export function openFirstPage(
  { app, session, mainPage, scannedPages }: FirstFiles,
  load: (file: string) => Promise<unknown>,
  ask: (screen?: string) => void,
  reloadApp: (files: string[], isNeeded: () => boolean) => Promise<void>,
) {
  const isMain = !document.documentElement.classList.contains('elsewhere')
  const path = location.hash.replace(/^#\/?/, '/').split('?')[0]
  const scanned = scannedPages.find(({ paths }) => paths.includes(path))

  const own = document.currentScript
  const place = own?.parentElement
  const files = [...app, ...(isMain ? mainPage : (scanned?.files ?? []))]
  /** Safari remembers a failed preload even after a reload, until the file is requested in another way. */
  const lost: string[] = []
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  let isSlow = false
  /** Without the app, the outline would stay for ever. */
  function offerRetry() {
    // the app has arrived after all
    if (!place || !own.isConnected) return
    clearTimeout(patience)
    place.innerHTML =
      '<p style="margin: 36vh 24px; color: #222; font: 600 17px sans-serif; text-align: center">网络异常<br><button style="min-width: 148px; height: 48px; margin-top: 20px; border: 0; border-radius: 24px; background: #fde02f; color: inherit; font: inherit">重试</button></p>'
    const button = place.querySelector('button') as HTMLButtonElement
    async function tryAgain() {
      if (!button.isConnected) return
      button.disabled = true
      button.textContent = '加载中…'
      const begin = performance.now()
      const again = lost.length || isSlow ? lost : files
      /** On a slow line, the page itself would need more than a tenth of the time that the files have taken so far. */
      const filesHang = () => performance.now() - begin < begin / 10
      // the app may still arrive meanwhile
      const isNeeded = () => button.isConnected && (again.length > 0 || filesHang())
      await reloadApp(again, isNeeded).catch(() => undefined)
      button.disabled = false
      button.textContent = '重试'
    }
    button.onclick = tryAgain
    addEventListener('online', tryAgain)
    // with no file known to be lost, the line may only be slow: then nothing must begin by itself
    setInterval(() => lost.length && !button.disabled && tryAgain(), 4000)
    // most files are only broken once; the browser names the lost ones just after their script has failed
    if (!isSlow && visit?.type !== 'reload') setTimeout(tryAgain, 100)
  }
  /** On the main page, the load event doesn't wait for the app. On any other page a script element makes it wait. */
  function run(src: string) {
    const script = { type: 'module', crossOrigin: '', src }
    if (!isMain) document.head.append(Object.assign(document.createElement('script'), script))
    // an element doesn't tell in every browser that its script is broken
    return load(src).catch(offerRetry)
  }
  function fetchFiles() {
    if (isMain || scanned) window.offerRetry = offerRetry
    ask(scanned?.screen)
    // requested first, so that it arrives first
    run(session)
    const knowsModules = document.createElement('link').relList.supports('modulepreload')
    // iOS 16 only knows the older way
    const script = knowsModules ? { rel: 'modulepreload' } : { rel: 'preload', as: 'script' }
    for (const href of files) {
      const kind = href.endsWith('.css') ? { rel: 'preload', as: 'style' } : script
      const onerror = () => lost.push(href)
      document.head.append(Object.assign(document.createElement('link'), { ...kind, crossOrigin: '', href, onerror }))
    }
  }
  function start() {
    const styles = document.querySelector<HTMLLinkElement>('link[rel=stylesheet]')
    // an empty script loads without an error
    const runApp = () => run(app[0] as string).then(() => window.hasAppBegun || offerRetry())
    if (!styles) return runApp()
    // without styles, all pages would lie over each other; some servers send their start page in place of a lost file
    styles.onload = () => (styles.sheet?.cssRules.length ? runApp() : offerRetry())
    styles.onerror = offerRetry
    styles.disabled = false
  }

  const patience = setTimeout(() => {
    isSlow = true
    offerRetry()
  }, 20_000)
  if (!isMain) fetchFiles()
  if (scanned) document.currentScript?.insertAdjacentHTML('afterend', scanned.outline)
  addEventListener('DOMContentLoaded', () => {
    // the main page's outline has to arrive before any other file
    if (isMain) fetchFiles()
    if (document.hidden || !(isMain || scanned)) start()
    else requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(start)))
  })
}
