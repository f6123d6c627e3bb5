import type { Plugin } from 'vite'

/** The bundler's own module for `import()`, which fetches the files of each import early. */
const HELPER = '\0vite/preload-helper.js'

/** Replaces that module with the app's own function, which is told all files that an import needs. */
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
