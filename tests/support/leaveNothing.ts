import { afterAll, beforeAll, vi } from 'vitest'
import { settings } from '@/constants/settings'

let original = {}
beforeAll(() => {
  original = { ...settings }
})

// the next file shares this one's modules, settings, storage and clock
afterAll(async () => {
  Object.assign(settings, original)
  vi.useRealTimers()
  vi.unstubAllGlobals()
  globalThis.localStorage?.clear()
  // some tests have no page at all
  if (!globalThis.window) return
  ;(await import('@/platform/dialogs')).dialogs.setState({ modals: [], toast: undefined, overlays: [] })
  ;(await import('@/platform/pageStack')).pageStack.setState({ pages: [] })
})
