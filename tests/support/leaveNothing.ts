import { afterAll, beforeAll, vi } from 'vitest'
import { settings } from '@/constants/settings'
import { dialogs } from '@/platform/dialogs'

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
  dialogs.setState({ modals: [], notice: undefined })
  // some tests have no page at all
  if (globalThis.window) (await import('@/platform/pageStack')).pageStack.setState({ pages: [] })
})
