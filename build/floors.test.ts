/*
 * Reads the source files under src as text, collects their local imports and checks them against
 * the order of the folders. Nothing is compiled or run, so an import counts wherever its text
 * matches the pattern.
 */
import fs from 'node:fs'
import path from 'node:path'
import { expect, it } from 'vitest'

/** A file may import from its own floor and from those listed before it. */
const FLOORS = [
  ['platform', 'constants', 'utils'],
  ['api'],
  ['loading'],
  ['models'],
  ['components'],
  ['buying'],
  ['running'],
  ['machine'],
  ['screens'],
  ['app'],
]

const src = path.resolve('src')
const files = fs.readdirSync(src, { recursive: true, encoding: 'utf8' }).filter(file => /\.(tsx?|css)$/.test(file))
/**
 * Captures `@/api/x` from `from '@/api/x'`; a package such as `react` doesn't match, because a
 * path must begin with `@/`, `./` or `../`.
 */
const IMPORT = /(?:from|import|import\(|vi\.mock\(|url\() ?['"]?((?:@\/|\.{1,2}\/)[^'")]+)/g

/**
 * The index grows upwards: `api` is 1 and `models` is 3, so an import of `models` from `api` is
 * reported. An unlisted folder gives -1.
 */
const floorOf = (file: string) => FLOORS.findIndex(names => names.includes(file.split(path.sep)[0]))
/**
 * `screens/main/IndexOutline.tsx` is in the room `screens/main`.
 */
const roomOf = (file: string) => file.split(path.sep).slice(0, 2).join('/')

function* imports() {
  // Files directly in src belong to no floor and are skipped.
  for (const file of files.filter(name => name.includes(path.sep)))
    for (const [, name] of fs.readFileSync(path.join(src, file), 'utf8').matchAll(IMPORT))
      yield {
        file,
        target: name.startsWith('@/')
          ? path.normalize(name.slice(2))
          : path.relative(src, path.resolve(src, path.dirname(file), name)),
      }
}

it('every folder belongs to a floor, and imports run one way', () => {
  expect(files.filter(file => file.includes(path.sep) && floorOf(file) < 0)).toEqual([])
  expect([...imports()].filter(({ file, target }) => floorOf(target) > floorOf(file))).toEqual([])
})

it('no room among the screens imports from another', () => {
  const between = [...imports()].filter(
    ({ file, target }) => file.startsWith('screens') && target.startsWith('screens') && roomOf(file) !== roomOf(target),
  )
  expect(between).toEqual([])
})

it('the app can follow every kind of purchase without the page that sells it', () => {
  const sellers = files.filter(
    file => !file.includes('.test.') && /= purchaseKind[<(]/.test(fs.readFileSync(path.join(src, file), 'utf8')),
  )
  // Every local import of this file counts, so it can't import anything but sellers.
  const followed = [...imports()].filter(({ file }) => file === path.join('app', 'purchaseKinds.ts'))
  expect(followed.map(({ target }) => target).sort()).toEqual(sellers.map(file => file.replace(/\.tsx?$/, '')).sort())
})
