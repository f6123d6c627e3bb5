/*
 * Turns the environment variables into the app's settings. The sandbox's settings serve as the
 * list of names and show which values are lists; `kinds` checks each value by its setting's name.
 * Faults are gathered first and thrown together, so one failed build names them all.
 */
import { sandboxSettings } from '../sandbox/settings.ts'
import type { Settings } from '../src/constants/settings'
import { readUrl } from '../src/utils/readUrl.ts'

const webAddress = (value: string) => {
  const url = readUrl(value)
  return url && /^https?:$/.test(url.protocol) ? url : undefined
}

/** `read` gives nothing for a wrong value. */
const kinds: [names: RegExp, what: string, read: (value: string) => string | number | undefined][] = [
  [
    /Origin$/,
    'an origin like https://service.example.com',
    value => {
      const url = webAddress(value)
      return url?.href === `${url?.origin}/` ? url?.origin : undefined
    },
  ],
  [
    /Hosts?$/,
    'a host like partner.example.com',
    value => (readUrl(`https://${value}`)?.host === value ? value : undefined),
  ],
  [/^(mapTiles|mapLogo|appStorePage|wechatUniversalLink)$/, 'a web address', value => webAddress(value) && value],
  [/^guestUserId$/, 'a number', value => (/^\d+$/.test(value) ? Number(value) : undefined)],
]

/**
 * `mapTiles` becomes `CARWASH_MAP_TILES`.
 */
export const variableOf = (name: string) => `CARWASH_${name.replace(/[A-Z]/g, letter => `_${letter}`).toUpperCase()}`

export function settingsFromEnvironment(environment: Record<string, string | undefined>) {
  const faults: string[] = []
  function read(name: string, value: string) {
    const [, what, readKind] = kinds.find(([names]) => names.test(name)) ?? []
    // A name that fits no kind keeps its text unchecked.
    const known = readKind ? readKind(value) : value
    if (known === undefined) faults.push(`${variableOf(name)} isn't ${what}: ${value}`)
    return known
  }
  const settings = Object.entries(sandboxSettings).flatMap(([name, example]) => {
    const value = environment[variableOf(name)]?.trim()
    // An empty or blank variable counts as missing.
    if (value)
      return [[name, Array.isArray(example) ? value.split(',').map(one => read(name, one.trim())) : read(name, value)]]
    faults.push(`${variableOf(name)} is missing`)
    return []
  })
  if (faults.length) throw new Error(`The build's environment variables:\n  ${faults.join('\n  ')}`)
  return Object.fromEntries(settings) as Settings
}
