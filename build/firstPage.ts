import type { Plugin } from 'vite'

const FIRST_PAGE = '/src/pages/index/index.page.tsx'

const link = (rel: string, name: string) => ({
  tag: 'link',
  attrs: { rel, crossorigin: true, href: `/${name}` },
  injectTo: 'head' as const,
})

/** Lets the browser fetch the main page's module beside the start-up script instead of after it. */
export const firstPage = (): Plugin => ({
  name: 'first-page',
  transformIndexHtml: {
    order: 'post',
    handler(_html, { bundle }) {
      const chunk = Object.values(bundle ?? {}).find(
        file => file.type === 'chunk' && file.facadeModuleId?.endsWith(FIRST_PAGE),
      )
      if (chunk?.type !== 'chunk') return
      const entry = Object.values(bundle ?? {}).find(file => file.type === 'chunk' && file.isEntry)
      const known = entry?.type === 'chunk' ? [entry.fileName, ...entry.imports] : []
      const scripts = [chunk.fileName, ...chunk.imports].filter(name => !known.includes(name))
      const sheets = [...(chunk.viteMetadata?.importedCss ?? [])]
      return [...scripts.map(name => link('modulepreload', name)), ...sheets.map(name => link('stylesheet', name))]
    },
  },
})
