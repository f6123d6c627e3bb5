import path from 'node:path'
import { pathToFileURL } from 'node:url'
import { build, type Plugin, type ResolvedConfig } from 'vite'
import { receiveDriver, startAfterPaint } from './firstMoments.ts'
import { stylesFor } from './outlineStyles.ts'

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
 * Lets the first paint come from the page's own HTML: it holds the main page's outline with the styles that it uses. The
 * app's own styles and script are fetched right after that.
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
        const scripts: string[] = []
        let styles = ''
        const apart = html.replace(
          /<script type="module"[^>]*src="([^"]+)"><\/script>|<link rel="modulepreload"[^>]*href="([^"]+)">/g,
          (_tag, entry?: string, part = '') => {
            if (entry) scripts.unshift(entry)
            else scripts.push(part)
            return ''
          },
        )
        const outline = await drawOutline(config)
        const receive = `(${receiveDriver})("${guestUserId}")`
        const start = `(${startAfterPaint})(${JSON.stringify(scripts)}, () => import("${scripts[0]}"))`
        // the header can be painted while the browser still reads what stands below it, with its styles
        const [header, rest] = outline.split(/(?=<div class="_lead_)/)
        return apart
          .replace(/<link rel="stylesheet"[^>]*href="\/([^"]+)">/g, (_link, name: string) => {
            const sheet = bundle[name]
            if (sheet?.type === 'asset') styles = String(sheet.source)
            return `<style>${stylesFor(header + receive, styles)}</style><link rel="stylesheet" href="/${name}" disabled>`
          })
          .replace('</head>', () => `<script>${receive}</script></head>`)
          .replace(
            '<div id="app">',
            tag => `${tag}${header}<style>${stylesFor(outline + receive, styles)}</style>${rest}`,
          )
          .replace('</body>', () => `<script>${start}</script></body>`)
      },
    },
  }
}
