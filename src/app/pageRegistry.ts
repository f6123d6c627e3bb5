import type { ComponentType } from 'react'
import { type LazyModule, lazyModule } from '@/components/lazy/lazyModule'
import { pages } from '@/constants/pages'
import IndexPage from '@/screens/main/main.page'
import { type PageConfig, pageTable } from './pageTable'

export interface PageEntry extends LazyModule {
  pagePath: string
  config: PageConfig
}

const modules = import.meta.glob<{ default: ComponentType }>([
  '/src/screens/**/*.page.tsx',
  '!/src/screens/main/main.page.tsx',
])

export const pageList: PageEntry[] = pageTable.map(([pagePath, screen, config = {}]) => {
  // every start needs it, so it comes with the start-up script
  if (pagePath === pages.main()) return { pagePath, config, component: IndexPage }
  const fetchScreen = modules[`/src/screens/${screen}.page.tsx`]
  if (!fetchScreen) throw new Error(`The page table names a screen that doesn't exist: ${screen}`)
  return Object.assign(lazyModule(fetchScreen), { pagePath, config })
})

export const findPage = (path: string) => pageList.find(({ pagePath }) => pagePath === path)
