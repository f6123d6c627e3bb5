import type { ComponentType } from 'react'
import { type LazyModule, lazyModule } from '@/components/lazy/lazyModule'
import { MAIN_PAGE } from '@/platform/pageStack'
import IndexPage from '../pages/index/index.page'
import { type PageConfig, pageTable } from './pageTable'

export interface PageEntry extends LazyModule {
  pagePath: string
  config: PageConfig
}

const modules = import.meta.glob<{ default: ComponentType }>([
  '/src/{pages,subPackage*}/**/*.page.tsx',
  '!/src/pages/index/index.page.tsx',
])

export const pageList: PageEntry[] = pageTable.map(([pagePath, config = {}]) => {
  // every start needs it, so it comes with the start-up script
  if (pagePath === MAIN_PAGE) return { pagePath, config, component: IndexPage }
  return Object.assign(lazyModule(modules[`/src${pagePath}.page.tsx`]), { pagePath, config })
})

export const findPage = (path: string) => pageList.find(({ pagePath }) => pagePath === path)
