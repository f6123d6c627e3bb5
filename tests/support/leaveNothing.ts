import { afterAll, beforeAll, vi } from 'vitest'
import { settings } from '@/constants/settings'
import { setStorage } from '@/platform/storage'

let original = {}
beforeAll(() => {
  original = { ...settings }
})

// all test files share one process, and with it modules, settings, storage and clock
afterAll(async () => {
  Object.assign(settings, original)
  vi.useRealTimers()
  vi.unstubAllGlobals()
  // tests without a page have no `window`
  if (!globalThis.window) return
  const { keepDriver, shownDriver } = await import('@/api/session')
  // a tab only forgets a driver who is still the phone's
  setStorage('w_userid', shownDriver())
  keepDriver()
  localStorage.clear()
  ;(await import('@/platform/dialogs')).dialogs.setState({ modals: [], waiting: [], toast: undefined, overlays: [] })
  ;(await import('@/platform/pageStack')).pageStack.setState({ pages: [] })
})
