import type { ComponentType } from 'react'
import { FileGone } from '@/platform/appFiles'
import { inTime } from '@/utils/inTime'

export interface LazyModule {
  component?: ComponentType
  load?: () => Promise<ComponentType>
}

export function lazyModule(fetchModule: () => Promise<{ default: ComponentType }>) {
  const lazy: LazyModule = {
    async load() {
      lazy.component ??= (await fetchModule()).default
      return lazy.component
    },
  }
  return lazy
}

/** Both in milliseconds: the longest wait for one screen, and the pause after a failure. */
const PATIENCE = 3000
const REST = 10_000

/** Fetches the other screens one after the other, so that they open at once when the driver needs them. */
export async function loadInBackground(modules: readonly LazyModule[]) {
  const waiting = [...modules]
  for (const module of waiting) {
    try {
      // a file that never arrives must not hold up the next ones
      await inTime(Promise.resolve(module.load?.()), PATIENCE)
    } catch (failure) {
      // the app was replaced on the server, so the other files are gone, too
      if (failure instanceof FileGone) return
      waiting.push(module)
      await new Promise(resolve => setTimeout(resolve, REST))
    }
  }
}
