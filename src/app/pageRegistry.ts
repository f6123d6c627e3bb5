import type { ComponentType } from 'react'
import { type LazyModule, lazyModule } from '@/components/lazy/lazyModule'
import type { Page } from '@/platform/pageStack'
import { type PageConfig, pageTable } from './pageTable'

interface PageEntry extends LazyModule {
  pagePath: string
  config: PageConfig
}

const modules = import.meta.glob<{ default: ComponentType }>('/src/screens/**/*.page.tsx')

export const pageList: PageEntry[] = pageTable.map(([pagePath, screen, config = {}]) => {
  const fetchScreen = modules[`/src/screens/${screen}.page.tsx`]
  if (!fetchScreen) throw new Error(`The page table names a screen that doesn't exist: ${screen}`)
  return Object.assign(lazyModule(fetchScreen), { pagePath, config })
})

const packageOf = (path: string) => path.split('/')[1]

/** The pages near `path` come first, because a driver at a machine will need those next. */
export const pagesFrom = (path: string) =>
  [true, false].flatMap(isNear =>
    pageList.filter(({ pagePath }) => (packageOf(pagePath) === packageOf(path)) === isNear),
  )

export const findPage = (path: string) => pageList.find(({ pagePath }) => pagePath === path)

/** The driver may have to stop a machine on this page now, so that nothing covers it by itself. */
export const holdsMachine = (page?: Page) =>
  !!page && (!!page.machineBars || !!findPage(page.path)?.config.movesMachine)
