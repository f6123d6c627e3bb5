/*
 * Finds a Chromium-based browser for the tests and checks that the computer has what they need.
 * prepareBrowser returns when nothing is missing, installs the packages if it runs as root with
 * apt-get, and otherwise explains what is needed and ends the process. It uses only Node's own
 * modules, so it works before any package is installed.
 */
import { execFileSync, spawnSync } from 'node:child_process'
import fs from 'node:fs'

/**
 * In order of preference: the first name found on the PATH wins.
 */
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'microsoft-edge',
]

/**
 * These variables belong to Windows. Unset ones are filtered out, so elsewhere they add no paths.
 */
const programs = ['ProgramFiles', 'ProgramFiles(x86)', 'LocalAppData'].map(name => process.env[name]).filter(Boolean)
const elsewhere = [
  ...['Chromium', 'Google Chrome', 'Microsoft Edge'].map(name => `/Applications/${name}.app/Contents/MacOS/${name}`),
  ...programs.flatMap(folder => [
    `${folder}\\Google\\Chrome\\Application\\chrome.exe`,
    `${folder}\\Microsoft\\Edge\\Application\\msedge.exe`,
  ]),
]

const isWindows = process.platform === 'win32'
const onPath = name => {
  const { status, stdout } = spawnSync(isWindows ? 'where' : 'which', [name], { encoding: 'utf8' })
  // "where" may print several matches on separate lines, ending in \r\n; only the first is used.
  return status === 0 ? stdout.split(/\r?\n/)[0].trim() : undefined
}

export function findBrowser() {
  // An explicit choice beats any search and is returned without a check that the file exists.
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  for (const name of names) {
    const found = onPath(name)
    if (found) return found
  }
  return elsewhere.find(file => fs.existsSync(file))
}

/**
 * Only Linux is checked. If fc-list can't be started, stdout is empty or null and the font counts
 * as missing.
 */
const hasChineseFont = () =>
  process.platform !== 'linux' || !!spawnSync('fc-list', [':lang=zh'], { encoding: 'utf8' }).stdout?.trim()

export function prepareBrowser() {
  // The keys are also the names of the apt packages, so those with a true value can be handed to
  // apt-get as they are.
  const missing = { 'chromium-headless-shell': !findBrowser(), fontconfig: false, 'fonts-noto-cjk': !hasChineseFont() }
  missing.fontconfig = process.platform === 'linux' && !onPath('fc-list')
  const packages = Object.keys(missing).filter(name => missing[name])
  if (packages.length === 0) return
  // Windows has no getuid, hence the optional call.
  if (process.getuid?.() === 0 && onPath('apt-get')) {
    console.log(`Installing ${packages.join(', ')}…`)
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' }
    const apt = (...values) => execFileSync('apt-get', [...values], { env, stdio: ['ignore', 'ignore', 'inherit'] })
    apt('update', '-qq')
    apt('install', '-y', '-qq', '--no-install-recommends', ...packages)
    return
  }
  // fontconfig isn't named here: without fc-list the font check fails too, so the message already
  // asks for a font.
  const wanted = [
    missing['chromium-headless-shell'] && 'Chromium, Chrome or Edge',
    missing['fonts-noto-cjk'] && 'a Chinese font',
  ]
  console.error(`The tests need ${wanted.filter(Boolean).join(' and ')}: install it, or name a browser in CHROMIUM.`)
  process.exit(1)
}
