import path from 'node:path'
import { pathToFileURL } from 'node:url'
import { build, type Plugin, type ResolvedConfig } from 'vite'
import { firstMoments, startAfterPaint } from './firstMoments.ts'

/** Draws the main page's outline with the app's own parts. */
async function drawOutline({ root, mode, cacheDir }: ResolvedConfig) {
  const outDir = path.join(cacheDir, 'outline')
  await build({
    root,
    mode,
    logLevel: 'warn',
    build: { ssr: 'build/outline.tsx', outDir, emptyOutDir: true, copyPublicDir: false },
  })
  const { outline } = await import(`${pathToFileURL(path.join(outDir, 'outline.js'))}?${Date.now()}`)
  // pictures of the service may come after the first paint: what they cost would hold it up
  return (outline() as string)
    .replace(/<link rel="preload" as="image"[^>]*>/g, '')
    .replace(/<img (?=src="(?!data:))/g, '<img loading="lazy" ')
}

/**
 * Lets the first paint come from the page's own HTML: it holds the start-up styles and the main page's outline. The
 * link to the styles stays, switched off, so that no later part fetches them again.
 */
export function firstPage(guestUserId: number): Plugin {
  let config: ResolvedConfig
  return {
    name: 'first-page',
    configResolved(resolved) {
      config = resolved
    },
    transformIndexHtml: {
      order: 'post',
      async handler(html, { bundle, path: page }) {
        if (!bundle || page !== '/index.html') return html
        const outline = await drawOutline(config)
        let entry = ''
        return html
          .replace(/<link rel="stylesheet"[^>]*href="\/([^"]+)">/g, (_link, name: string) => {
            const sheet = bundle[name]
            const styles = sheet?.type === 'asset' ? sheet.source : ''
            return `<style>${styles}</style><link rel="stylesheet" href="/${name}" disabled>`
          })
          .replace(/<script type="module"[^>]*src="([^"]+)"><\/script>/, (_script, name: string) => {
            entry = name
            return `<link rel="modulepreload" crossorigin href="${name}">`
          })
          .replace('</body>', () => `<script>(${startAfterPaint})(() => import("${entry}"))</script></body>`)
          .replace('</head>', () => `<script>(${firstMoments})("${guestUserId}")</script></head>`)
          .replace('<div id="app">', () => `<div id="app">${outline}`)
      },
    },
  }
}
