/** The server has a newer version of the app, and this file is gone. */
export class FileGone extends Error {}

/** The files have arrived, but the browser can't run one of them. It asks for it again only after the app's restart. */
export class ImportFailed extends Error {
  files: string[]
  constructor(files: string[], cause: unknown) {
    super('', { cause })
    this.files = files
  }
}

/** Milliseconds without a new byte. The app waits for a slow file, but must notice one that hangs. */
const PATIENCE = 8000

async function ask(name: string, cache?: RequestCache) {
  const connection = new AbortController()
  let timer: ReturnType<typeof setTimeout> | undefined
  function wait() {
    clearTimeout(timer)
    timer = setTimeout(() => connection.abort(), PATIENCE)
  }
  wait()
  try {
    const response = await fetch(`/${name}`, { cache, signal: connection.signal })
    // many servers answer with the start page in place of a file that they don't have
    const isPage = response.headers.get('content-type')?.startsWith('text/html')
    if (response.status === 404 || (response.ok && isPage)) throw new FileGone(name)
    if (!response.ok) throw new Error(`${name}: ${response.status}`)
    const parts = new TransformStream({
      transform(part, whole) {
        wait()
        whole.enqueue(part)
      },
    })
    const text = await new Response(response.body?.pipeThrough(parts)).text()
    if (!text) throw new FileGone(name)
    return text
  } finally {
    clearTimeout(timer)
  }
}

/** The browser's cache also keeps a file that came broken, as while a new version is copied to the server. */
export const fetchPastCache = (name: string) => ask(name, 'reload')

const fetchFile = (name: string) =>
  ask(name).catch(failure => {
    if (failure instanceof FileGone) return fetchPastCache(name)
    throw failure
  })

async function applySheet(name: string) {
  // the app's own page has loaded this sheet
  if (document.querySelector(`link[rel=stylesheet][href="/${name}"]`)) return
  // later sheets win over earlier ones, so each keeps the place in which it was first asked for
  const sheet = document.getElementById(name) ?? Object.assign(document.createElement('style'), { id: name })
  if (!sheet.isConnected) document.head.append(sheet)
  sheet.textContent = await fetchFile(name)
}

const files = new Map<string, Promise<unknown>>()

/** Resolves when the file is in the browser's cache. */
export function fetchOnce(name: string) {
  const known = files.get(name)
  if (known) return known
  const arrival = name.endsWith('.css') ? applySheet(name) : fetchFile(name)
  files.set(name, arrival)
  arrival.catch(() => files.delete(name))
  return arrival
}

/**
 * Replaces every `import()` of a build. Most browsers never ask again for a script whose import has failed, so a script
 * is imported only once all its files are in the browser's cache.
 */
export async function fetchAndImport<Module>(importIt: () => Promise<Module>, names: string[] = []) {
  await Promise.all(names.map(fetchOnce))
  return importIt().catch(cause => {
    throw new ImportFailed(
      names.map(name => `/${name}`),
      cause,
    )
  })
}
