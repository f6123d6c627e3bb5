import '@/session'
import type { ComponentType } from 'react'
import { createRoot } from 'react-dom/client'
import { pageList } from '@/app/pageRegistry'
import type { PageConfig } from '@/app/pageTable'
import { startApp } from '@/app/startApp'
import { provideNative } from '@/platform/native'
import { sandboxPhone } from '../../sandbox/phone/phone'

/**
 * The app with pages of its own for parts that stand on no screen, or not in every state: `dialogs.page.tsx` opens at
 * /tests/gallery/#/gallery/dialogs. The app's own build knows nothing of it.
 */
const pages = import.meta.glob<{ default: ComponentType; config?: PageConfig }>('./*.page.tsx')

provideNative(sandboxPhone())
const app = startApp()

// after the start, because pages may use the store while their modules load; nothing waits at the top of this module,
// whose chunk they need themselves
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
