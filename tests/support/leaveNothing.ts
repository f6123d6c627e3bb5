import { afterAll, vi } from 'vitest'
import { dialogs } from '@/platform/dialogs'

// the next file shares this one's modules, storage and clock
afterAll(() => {
  vi.useRealTimers()
  globalThis.localStorage?.clear()
  dialogs.setState({ modals: [], notice: undefined })
})
