import type { ComponentType } from 'react'
import { type PageConfig, pageTable } from './pageTable'

export interface PageEntry {
  pagePath: string
  config: PageConfig
  /** There once the page's module has been fetched. */
  component?: ComponentType
  /** Nothing for a page without a screen. */
  load?: () => Promise<ComponentType>
}

const modules = import.meta.glob<{ default: ComponentType }>('/src/{pages,subPackage*}/**/*.page.tsx')

export const pageList: PageEntry[] = pageTable.map(([pagePath, config = {}]) => {
  const fetchModule = modules[`/src${pagePath}.page.tsx`]
  const entry: PageEntry = { pagePath, config }
  if (fetchModule)
    entry.load = async () => {
      entry.component ??= (await fetchModule()).default
      return entry.component
    }
  return entry
})

export const findPage = (path: string) => pageList.find(({ pagePath }) => pagePath === path)

/** Fetches the pages that the first screen didn't need, one after the other, so that they open at once. */
export async function loadPagesInBackground() {
  for (const { load } of pageList) await load?.().catch(() => undefined)
}
