import type { ComponentType } from 'react'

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

/** Fetches what the first screen didn't need, one after the other, so that it opens at once. */
export async function loadInBackground(modules: readonly LazyModule[]) {
  for (const { load } of modules) await load?.().catch(() => undefined)
}
