import '@/session'
import type { ComponentType } from 'react'
import { createRoot } from 'react-dom/client'
import { pageList } from '@/app/pageRegistry'
import type { PageConfig } from '@/app/pageTable'
import { startApp } from '@/app/startApp'
import { provideNative } from '@/platform/native'
import { sandboxPhone } from '../../sandbox/phone/phone'

/**
 * The app with additional pages that show its parts in every state, for example at /tests/gallery/#/gallery/dialogs.
 */
const pages = import.meta.glob<{ default: ComponentType; config?: PageConfig }>('./*.page.tsx')

provideNative(sandboxPhone())
const app = startApp()

// The pages are imported after the start, because they may use the store while they load. There is no `await` here,
// because the pages import this module's chunk and would wait for it forever.
Promise.all(Object.values(pages).map(load => load())).then(modules => {
  for (const [index, file] of Object.keys(pages).entries()) {
    const { default: component, config = {} } = modules[index]
    const name = file.slice('./'.length, -'.page.tsx'.length)
    pageList.push({
      pagePath: `/gallery/${name}`,
      config: { title: name, ...config },
      component,
      load: async () => component,
    })
  }
  createRoot(document.getElementById('app') as HTMLElement).render(app)
})
