import type { Rolldown } from 'vite'

/** The pages that the codes on machines open, grouped by how much code they share. */
export const scannedScreens = {
  bay: ['inBay/order/order', 'inBay/parking/parking'],
  lane: ['tunnel/tunnel', 'gantry/start/start', 'gantry/unfitCars/unfitCars'],
  place: ['rentedBay/gate/gate', 'refuelling/parking/parking'],
}

export const firstChunks = ['session', 'index', 'machine', ...Object.keys(scannedScreens)]

export const fileOf = (screen: string) => `/src/screens/${screen}.page.tsx`

const MAIN_PAGE = fileOf('main/main')
/** The other tabs open right after the main page. */
const TABS = ['vip/VipTab', 'orders/OrderTab', 'mine/MyCenter'].map(tab => `/src/screens/main/${tab}.tsx`)
const ENTRY = '/index.html'
/** Runs before the rest of the app has arrived. */
const SESSION = '/src/session.ts'

function usersOf(module: string, context: Rolldown.ChunkingContext) {
  const users: string[] = []
  const seen = new Set([module])
  // the loop also visits what is added meanwhile
  for (const id of seen) {
    const info = context.getModuleInfo(id)
    if (info?.isEntry || info?.dynamicImporters.length || id.endsWith(SESSION)) users.push(id)
    for (const importer of info?.importers ?? []) seen.add(importer)
  }
  return users
}

/** Left to the bundler, every small part that pages share would be a request: a machine's page took eighty. */
export function chunkOf(module: string, context: Rolldown.ChunkingContext) {
  if (/rolldown.runtime|node_modules.(react|react-dom|scheduler)./.test(module)) return 'session'
  const users = usersOf(module, context)
  const isFor = (file: string) => users.some(user => user.endsWith(file))
  if (isFor(SESSION)) return 'session'
  const isForMain = isFor(MAIN_PAGE)
  const isForTab = TABS.some(isFor)
  const kinds = Object.entries(scannedScreens).filter(([, screens]) => screens.map(fileOf).some(isFor))
  if (isFor(ENTRY) || (kinds.length && (isForMain || isForTab))) return 'start'
  if (isForMain) return 'home'
  if (isForTab) return users.length > 1 ? 'tabs' : null
  // the styles of one kind are only a few kB, which isn't worth a request
  if (kinds.length) return kinds.length > 1 || module.includes('.css') ? 'machine' : kinds[0][0]
  return users.length > 2 ? 'shared' : null
}

/** The scripts that a chunk needs, itself first, and their styles. */
export function filesOf(bundle: Rolldown.OutputBundle, chunk: Rolldown.OutputChunk) {
  const scripts = new Set([chunk.fileName])
  const styles = new Set<string>()
  // the loop also visits what is added meanwhile
  for (const name of scripts) {
    const script = bundle[name]
    if (script?.type !== 'chunk') continue
    for (const part of script.imports) scripts.add(part)
    for (const style of script.viteMetadata?.importedCss ?? []) styles.add(style)
  }
  return [...scripts, ...styles].map(name => `/${name}`)
}
