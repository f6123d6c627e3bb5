import { variableOf } from '../../build/settings'
import { sandboxSettings } from '../../sandbox/settings'

function realValue(name: string, example: unknown) {
  if (name.endsWith('Origin')) return 'https://service.example.com'
  if (/Hosts?$/.test(name)) return 'partner.example.com'
  if (/^(map(Tiles|Logo)|appStorePage|wechatUniversalLink)$/.test(name)) return 'https://other.example.com/'
  return typeof example === 'number' ? '15949' : `real-${name}`
}

/** No value equals one of the sandbox's, so that a test notices if the sandbox's settings get into a build. */
export const realEnvironment: Record<string, string> = Object.fromEntries(
  Object.entries(sandboxSettings).map(([name, example]) => [variableOf(name), realValue(name, example)]),
)
