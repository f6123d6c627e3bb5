import type { Plugin, Rolldown } from 'vite'
import { filesOf } from './chunks.ts'

/** The bundler's own module for `import()`, which fetches the files of each import early. */
const HELPER = '\0vite/preload-helper.js'

/** Replaces that module with a function of the app that first fetches all files of an import. */
export function fetchBeforeImport(): Plugin {
  let isReplaced = false
  let written: Rolldown.OutputBundle = {}

  /** The files of an import, without the scripts that already run where it is called. */
  function filesFor(file: string, needed: string[], { hostId }: { hostId: string }) {
    const host = written[hostId]
    // the bundler also asks for the app's HTML, which is no chunk
    if (host?.type !== 'chunk') return needed
    const running = filesOf(written, host)
    return [...new Set([file, ...needed])].filter(name => !running.includes(`/${name}`))
  }

  return {
    name: 'fetch-before-import',
    enforce: 'pre',
    config: () => ({ build: { modulePreload: { resolveDependencies: filesFor } } }),
    load(id) {
      if (id !== HELPER) return
      isReplaced = true
      return `export { fetchAndImport as __vitePreload } from '@/platform/appFiles'`
    },
    generateBundle(_options, bundle) {
      written = bundle
      if (!isReplaced)
        this.error(
          'The bundler no longer uses this module: a page with a lost file would stay closed until the app restarts.',
        )
    },
  }
}
