/*
 * Builds the app and its sandbox with Vite into one folder, "app" beside "sandbox", which the
 * server can then run without the sources. The gallery is added to the same app folder, so
 * buildForSandbox has to come first.
 */
import fs from 'node:fs/promises'
import path from 'node:path'
import { promisify } from 'node:util'
import zlib from 'node:zlib'
import { build } from 'vite'

const root = path.dirname(import.meta.dirname)

/**
 * Separate folders, so a test run doesn't overwrite the preview.
 */
export const previewFolder = path.join(root, 'dist/preview')
export const testFolder = path.join(root, 'dist/test')

const brotli = promisify(zlib.brotliCompress)
const gzip = promisify(zlib.gzip)

async function compress(folder) {
  for (const name of await fs.readdir(folder, { recursive: true })) {
    // Compresses text formats only. The pattern must match the end of the name, so the .br and .gz
    // files written here are never compressed again.
    if (!/\.(js|css|html|svg|json)$/.test(name)) continue
    const file = path.join(folder, name)
    const content = await fs.readFile(file)
    await Promise.all([
      fs.writeFile(`${file}.br`, await brotli(content)),
      fs.writeFile(`${file}.gz`, await gzip(content)),
    ])
  }
}

export async function buildForSandbox(folder) {
  const common = { root, mode: 'sandbox', logLevel: 'warn' }
  await build({ ...common, build: { outDir: path.join(folder, 'app') } })
  // Runs before the gallery is built, so the gallery's files get no compressed copies.
  await compress(path.join(folder, 'app'))
  // The ssr entry makes a module for Node, which the server imports. Public files are already in
  // the app's folder and aren't copied again.
  await build({
    ...common,
    build: {
      ssr: 'sandbox/createSandbox.ts',
      outDir: path.join(folder, 'sandbox'),
      emptyOutDir: true,
      copyPublicDir: false,
    },
  })
}

/** The gallery shows single parts; the browser tests open it beside the built app. */
export const buildGallery = folder =>
  build({
    root,
    mode: 'sandbox',
    logLevel: 'warn',
    build: {
      rolldownOptions: { input: 'tests/gallery/index.html' },
      outDir: path.join(folder, 'app'),
      emptyOutDir: false,
      copyPublicDir: false,
    },
  })
