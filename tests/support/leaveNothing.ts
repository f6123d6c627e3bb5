import { afterAll, beforeAll, vi } from 'vitest'
import { settings } from '@/constants/settings'

let original = {}
beforeAll(() => {
  original = { ...settings }
})

// all test files share one process, and with it modules, settings, storage and clock
afterAll(async () => {
  Object.assign(settings, original)
  vi.useRealTimers()
  vi.unstubAllGlobals()
  globalThis.localStorage?.clear()
  // tests without a page have no `window`
  if (!globalThis.window) return
  ;(await import('@/platform/dialogs')).dialogs.setState({ modals: [], toast: undefined, overlays: [] })
  ;(await import('@/platform/pageStack')).pageStack.setState({ pages: [] })
})
