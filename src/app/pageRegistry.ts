import type { ComponentType } from 'react'
import { type LazyModule, lazyModule } from '@/components/lazy/lazyModule'
import { type PageConfig, pageTable } from './pageTable'

/** Without `load` the page has no screen. */
export interface PageEntry extends LazyModule {
  pagePath: string
  config: PageConfig
}

const modules = import.meta.glob<{ default: ComponentType }>('/src/{pages,subPackage*}/**/*.page.tsx')

export const pageList: PageEntry[] = pageTable.map(([pagePath, config = {}]) => {
  const fetchModule = modules[`/src${pagePath}.page.tsx`]
  return Object.assign(fetchModule ? lazyModule(fetchModule) : {}, { pagePath, config })
})

export const findPage = (path: string) => pageList.find(({ pagePath }) => pagePath === path)
