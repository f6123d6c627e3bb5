import { afterAll, beforeAll, vi } from 'vitest'
import { settings } from '@/constants/settings'
import { dialogs } from '@/platform/dialogs'

let original = {}
beforeAll(() => {
  original = { ...settings }
})

// the next file shares this one's modules, settings, storage and clock
afterAll(() => {
  Object.assign(settings, original)
  vi.useRealTimers()
  vi.unstubAllGlobals()
  globalThis.localStorage?.clear()
  dialogs.setState({ modals: [], notice: undefined })
})
