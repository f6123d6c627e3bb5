import { execSync } from 'node:child_process'
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core'
import { afterAll, afterEach, beforeAll, onTestFailed } from 'vitest'
// @ts-expect-error a script without types
import { serve } from '../../scripts/serve.mjs'

const executablePath = process.env.CHROMIUM ?? execSync('command -v chromium').toString().trim()

export interface Phone extends Page {
  /** What a panel of the sandbox's desk shows. */
  desk: <State = Record<string, unknown>[]>(panel: string) => Promise<State>
  /** Uses one of the desk's switches. */
  turn: (panel: string, name: string, input?: Record<string, unknown>) => Promise<unknown>
}

/** Starts a sandbox and a browser of their own for one test file; each call of the result is a new phone. */
export function preparePhones(launchArguments: string[] = []) {
  let server: { addresses: string[]; close: () => Promise<void> }
  let browser: Browser
  const opened: Page[] = []

  beforeAll(async () => {
    server = await serve({ built: true })
    browser = await chromium.launch({ executablePath, args: launchArguments })
  })
  afterAll(async () => {
    await browser?.close()
    await server?.close()
  })
  afterEach(async () => {
    for (const page of opened.splice(0)) await page.context().close()
  })

  return async function openPhone(address = '/', options: BrowserContextOptions = {}): Promise<Phone> {
    const [origin] = server.addresses
    const context = await browser.newContext({
      viewport: { width: 375, height: 720 },
      hasTouch: true,
      isMobile: true,
      locale: 'zh-CN',
      baseURL: origin,
      ...options,
    })
    const page = await context.newPage()
    opened.push(page)
    page.setDefaultTimeout(10_000)
    onTestFailed(async () => {
      await page.screenshot({ path: `.cache/failed-${Date.now()}.png` }).catch(() => undefined)
    })
    await page.goto(address)
    return Object.assign(page, {
      desk: async <State>(panel: string) => (await (await fetch(`${origin}/sandbox/state`)).json())[panel] as State,
      turn: async (panel: string, name: string, input = {}) =>
        (
          await (
            await fetch(`${origin}/sandbox/${panel}/${name}`, { method: 'POST', body: JSON.stringify(input) })
          ).json()
        ).result,
    })
  }
}
