import type { Plugin, Rolldown } from 'vite'
import { filesOf } from './chunks.ts'

/** The bundler's own module for `import()`, which fetches the files of each import early. */
const HELPER = '\0vite/preload-helper.js'

/** Replaces that module with the app's own function, which is told all files that an import needs. */
export function wholeFiles(): Plugin {
  let isReplaced = false
  let written: Rolldown.OutputBundle = {}

  /** The files of an import, without the scripts that already run where it is called. */
  function filesFor(file: string, needed: string[], { hostId }: { hostId: string }) {
    const host = written[hostId]
    // the app's own page also asks
    if (host?.type !== 'chunk') return needed
    const running = filesOf(written, host)
    return [...new Set([file, ...needed])].filter(name => !running.includes(`/${name}`))
  }

  return {
    name: 'whole-files',
    enforce: 'pre',
    config: () => ({ build: { modulePreload: { resolveDependencies: filesFor } } }),
    load(id) {
      if (id !== HELPER) return
      isReplaced = true
      return `export { importWhole as __vitePreload } from '@/platform/appFiles'`
    },
    generateBundle(_options, bundle) {
      written = bundle
      if (!isReplaced) this.error('The bundler leads its imports another way: a lost file would cost a page for good.')
    },
  }
}
