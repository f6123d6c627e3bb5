import type { Plugin } from 'vite'

/** The bundler leads every `import()` through this module, which is to fetch its files early. */
const HELPER = '\0vite/preload-helper.js'

/** Leads every `import()` through the app's own function instead, and tells it all files that the import needs. */
export function wholeFiles(): Plugin {
  let isReplaced = false
  return {
    name: 'whole-files',
    enforce: 'pre',
    config: () => ({
      build: { modulePreload: { resolveDependencies: (file, needed) => [...new Set([file, ...needed])] } },
    }),
    load(id) {
      if (id !== HELPER) return
      isReplaced = true
      return `export { importWhole as __vitePreload } from '@/platform/appFiles'`
    },
    generateBundle() {
      if (!isReplaced) this.error('The bundler leads its imports another way: a lost file would cost a page for good.')
    },
  }
}
