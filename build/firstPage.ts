/*
 * Puts the outlines of the first pages, the styles they use and the starting scripts into the
 * built index.html, so that the page can be painted before any other file arrives. When a build
 * hands over its HTML, a second build renders the outlines, and the finished bundle tells which
 * scripts and styles each page needs. The browser functions go in as their own source text, called
 * with the settings and file lists as arguments, so their bodies can't refer to anything else in
 * their modules.
 */
import path from 'node:path'
import { pathToFileURL } from 'node:url'
import { build, type Plugin, type ResolvedConfig, type Rolldown } from 'vite'
import type { Settings } from '../src/constants/settings'
import { reloadApp } from '../src/platform/reloadApp.ts'
import { fileOf, filesOf, firstChunks } from './chunks.ts'
import { openFirstPage, receiveDriver, type ScannedPage } from './firstMoments.ts'
import { askFirst } from './firstQuestions.ts'
import { stylesFor } from './outlineStyles.ts'

interface Outlines {
  outline: () => string
  scannedPages: () => Omit<ScannedPage, 'files'>[]
}

async function drawOutlines({ root, mode, cacheDir }: ResolvedConfig) {
  const outDir = path.join(cacheDir, 'outline')
  // Node can't import the TSX directly, so an SSR build first turns it into a plain module.
  await build({
    root,
    mode,
    logLevel: 'warn',
    build: { ssr: 'build/outline.tsx', outDir, emptyOutDir: true, copyPublicDir: false },
  })
  // Node keeps one module per URL: the changing query makes a later build in the same process load
  // the new outlines instead of the earlier ones.
  const drawn: Outlines = await import(`${pathToFileURL(path.join(outDir, 'outline.js'))}?${Date.now()}`)
  return {
    // the service's pictures load lazily, because the first paint would otherwise wait for them
    main: drawn
      .outline()
      .replace(/<link rel="preload" as="image"[^>]*>/g, '')
      .replace(/<img (?=src="(?!data:))/g, '<img loading="lazy" '),
    scanned: drawn.scannedPages(),
  }
}

/** The first paint needs only the page's own HTML, which holds the outlines of the first pages and their styles. */
export function firstPage({ serviceOrigin, guestOpenId, guestUserId }: Settings): Plugin {
  let config: ResolvedConfig
  return {
    name: 'first-page',
    configResolved(resolved) {
      config = resolved
    },
    generateBundle: {
      order: 'post',
      handler(_options, bundle) {
        // tells the browser to compile the whole file while it arrives
        for (const file of Object.values(bundle))
          if (file.type === 'chunk' && firstChunks.includes(file.name))
            file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
      },
    },
    transformIndexHtml: {
      order: 'post',
      async handler(html, { bundle, chunk, path: page }) {
        // The dev server passes no bundle, so its HTML stays as it is.
        if (!bundle || !chunk || page !== '/index.html') return html
        const { main, scanned } = await drawOutlines(config)
        const app = filesOf(bundle, chunk)
        const chunks = Object.values(bundle).filter(one => one.type === 'chunk')
        // Finds a page's chunk by the module it is written in. Files that the app needs anyway are
        // left out, because `openFirstPage` joins both lists and would request them twice.
        const filesFor = (screen: string) => {
          const own = chunks.find(({ moduleIds }) => moduleIds.some(id => id.endsWith(fileOf(screen))))
          if (!own) throw new Error(`${screen} has no file of its own`)
          return filesOf(bundle, own).filter(file => !app.includes(file))
        }
        const files = {
          app,
          session: `/${chunks.find(({ name }) => name === 'session')?.fileName}`,
          mainPage: filesFor('main/main'),
          scannedPages: scanned.map(one => ({ ...one, files: filesFor(one.screen) })),
        }
        // The id is quoted because `receiveDriver` compares it strictly with text from
        // localStorage.
        const receive = `(${receiveDriver})("${guestUserId}")`
        const guest = { openId: guestOpenId, userId: guestUserId }
        const ask = `screen => (${askFirst})("${serviceOrigin}", ${JSON.stringify(guest)}, screen)`
        const open = `(${openFirstPage})(${JSON.stringify(files)}, file => import(file), ${ask}, ${reloadApp})`

        const firstFiles = [...app, ...files.mainPage, ...files.scannedPages.flatMap(one => one.files)]
        // Pages can share a style sheet, which should be searched only once. `filesOf` puts a
        // slash before each name, and the bundle's keys have none.
        const sheets = new Set(firstFiles.filter(file => file.endsWith('.css')))
        const styles = [...sheets]
          .map(file => String((bundle[file.slice(1)] as Rolldown.OutputAsset).source))
          .join('\n')
        // the browser can paint the header while it still reads the rest
        const [header, rest] = main.split(/(?=<div class="_lead_)/)
        // Functions give the replacements, because a dollar sign in the inserted scripts could
        // count as a pattern in a plain string. The style sheet's link is disabled until `start`
        // in `openFirstPage` enables it. That script has to stand directly inside the app's
        // element, whose content it replaces when it offers a retry.
        return html
          .replace(/<script type="module"[^>]*><\/script>|<link rel="modulepreload"[^>]*>/g, '')
          .replace(
            /<link rel="stylesheet"[^>]*>/,
            link => `<style>${stylesFor(header + receive + open, styles)}</style>${link.replace('>', ' disabled>')}`,
          )
          .replace('</head>', () => `<script>${receive}</script></head>`)
          .replace(
            '<div id="app">',
            tag =>
              `${tag}<script>${open}</script>${header}<style>${stylesFor(main + receive + open, styles)}</style>${rest}`,
          )
      },
    },
  }
}
