import type { Rolldown } from 'vite'

/** The screens that codes on machines lead to, some by way of another. Those of one line have much in common. */
export const scannedScreens = {
  bay: ['inBay/order/order', 'inBay/parking/parking'],
  lane: ['tunnel/tunnel', 'gantry/start/start', 'gantry/unfitCars/unfitCars'],
  place: ['rentedBay/gate/gate', 'refuelling/parking/parking'],
}

/** What the first pages fetch. */
export const firstChunks = ['session', 'index', 'machine', ...Object.keys(scannedScreens)]

export const fileOf = (screen: string) => `/src/screens/${screen}.page.tsx`

const MAIN_PAGE = fileOf('main/main')
/** Follow the main page at once. */
const TABS = ['vip/VipTab', 'orders/OrderTab', 'mine/MyCenter'].map(tab => `/src/screens/main/${tab}.tsx`)
const ENTRY = '/index.html'
/** Runs while the rest is still on its way. */
const SESSION = '/src/session.ts'

/** The pages, and other parts that are fetched by themselves, that can't do without a module. */
function usersOf(module: string, context: Rolldown.ChunkingContext) {
  const users: string[] = []
  const seen = new Set([module])
  // what is added meanwhile is visited, too
  for (const id of seen) {
    const info = context.getModuleInfo(id)
    if (info?.isEntry || info?.dynamicImporters.length || id.endsWith(SESSION)) users.push(id)
    for (const importer of info?.importers ?? []) seen.add(importer)
  }
  return users
}

/**
 * Names the file that a module comes in; nothing leaves it to the page that uses it. Pages share many small parts, which
 * would each be a request: a machine's page took eighty. The first pages fetch hardly more than they use.
 */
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
  // the styles of one kind are a few kB: not worth a request of their own
  if (kinds.length) return kinds.length > 1 || module.includes('.css') ? 'machine' : kinds[0][0]
  return users.length > 2 ? 'shared' : null
}
