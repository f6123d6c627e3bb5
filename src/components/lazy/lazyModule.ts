import type { ComponentType } from 'react'
import { FileGone } from '@/platform/appFiles'

/** A screen, or a large part of one, whose module is fetched when it is first needed. */
export interface LazyModule {
  /** There once the module has been fetched. */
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

/** Milliseconds. */
const HANGS = 3000
const REST = 10_000

const pause = (time: number) => new Promise<void>(resolve => setTimeout(resolve, time))

/** Fetches what the first screen didn't need, one after the other, so that it opens at once. */
export async function loadInBackground(modules: readonly LazyModule[]) {
  const waiting = [...modules]
  for (const module of waiting) {
    try {
      // a file that hangs holds up no other
      await Promise.race([module.load?.(), pause(HANGS)])
    } catch (failure) {
      // the others will have gone, too
      if (failure instanceof FileGone) return
      waiting.push(module)
      await pause(REST)
    }
  }
}
