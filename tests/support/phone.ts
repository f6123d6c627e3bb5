import { randomUUID } from 'node:crypto'
import {
  type Browser,
  type BrowserContextOptions,
  chromium,
  type Locator,
  type Page,
  type Request,
} from 'playwright-core'
import { afterAll, afterEach, beforeAll, beforeEach, expect } from 'vitest'
// @ts-expect-error a script without types
import { findBrowser } from '../../scripts/browser.mjs'
// @ts-expect-error a script without types
import { testFolder } from '../../scripts/build.mjs'
// @ts-expect-error a script without types
import { serve } from '../../scripts/serve.mjs'
import { type Point, swipe, tapRepeatedly } from './finger'
import { findMessage, noteMessages } from './messages'

const executablePath = findBrowser()

interface Desk {
  desk: <State = Record<string, unknown>[]>(panel: string) => Promise<State>
  turn: (panel: string, name: string, input?: Record<string, unknown>) => Promise<unknown>
}

/** A phone's clock advances in steps of so many seconds; after each, the service gets some milliseconds to answer. */
const STEP = 4
const ANSWER = 60

const isTo = (call: string) => (request: Request) => new URL(request.url()).pathname.endsWith(`/${call}`)

/** What an answer brings. */
type Data = Record<string, unknown> | null

const AGAIN = 700

/** Repeats an action until it has its effect, because a page that is still loading may ignore the first one. */
export async function insist(act: () => Promise<unknown>, effect: Promise<unknown>) {
  let isSeen = false
  const seen = effect.then(() => {
    isSeen = true
  })
  while (!isSeen) {
    await Promise.race([seen, act()])
    await Promise.race([seen, new Promise(resolve => setTimeout(resolve, AGAIN))])
  }
}

/** A question is only shown with its page: it disappears when another page opens, and comes back with its own. */
export async function leaveAndReturn(phone: Page, question: Locator) {
  await question.waitFor()
  await phone.evaluate(() => {
    location.hash = '/subPackageOrder/pages/washAttention'
  })
  await phone.getByText('查看更多帮助').waitFor()
  expect(await question.count()).toBe(0)
  await phone.goBack()
  await question.waitFor()
}

export interface Phone extends Page, Desk {
  drawn: () => Promise<void>
  swipe: (from: Point, to: Point) => Promise<void>
  /**
   * Taps where the target is, and there again after each of these pauses in milliseconds, whatever is there by then. The
   * app sees exactly these pauses, unless the phone has its `ownClock`.
   */
  tapRepeatedly: (target: Locator, pauses: Iterable<number>) => Promise<void>
  /** Waits for a message, also if it's gone by now; each one is found only once. */
  says: (text: string) => Promise<unknown>
  /** `call` is the last part of a path. */
  nextAnswer: (call: string) => Promise<void>
  /** The first answer to these calls that says so. */
  answerThat: (call: string, saysSo: (data: Data) => unknown) => Promise<unknown>
  /** Advances the clock of a phone that was opened with `ownClock`. */
  pass: (seconds: number) => Promise<void>
}

interface PhoneOptions extends BrowserContextOptions {
  userId?: number
  ownClock?: boolean
  /** How many minutes the phone's clock is ahead of the service's. */
  minutesAhead?: number
  /** The app heeds how quickly its driver taps. Otherwise it can't: a test taps faster than any driver. */
  hasDriver?: boolean
}

/** The sandbox puts a phone that is far from the city beside the machine that it has scanned. */
export const atMachine = { geolocation: { latitude: 39.9, longitude: 116.4 }, permissions: ['geolocation'] }

/** Each test gets a new sandbox, also when it is repeated, so that it doesn't depend on another one. */
export function preparePhones(launchArguments: string[] = []) {
  let server: { addresses: string[]; close: () => Promise<void> }
  let browser: Browser
  const opened: Page[] = []

  beforeAll(async () => {
    // most browsers never load a script again that they have failed to import; newer versions of Chromium do
    const args = ['--disable-features=ModuleMapDoNotCacheFailedFetch', ...launchArguments]
    browser = await chromium.launch({ executablePath, args })
  })
  afterAll(() => browser?.close())
  beforeEach(async () => {
    server = await serve({ built: testFolder })
  })
  afterEach(async ({ task }) => {
    for (const page of opened.splice(0)) {
      if (task.result?.state === 'fail')
        await page.screenshot({ path: `.cache/failed-${Date.now()}.png` }).catch(() => undefined)
      await page.context().close()
    }
    await server.close()
  })

  const origin = () => server.addresses[0]
  const desk: Desk = {
    desk: async panel => (await (await fetch(`${origin()}/sandbox/state`)).json())[panel],
    turn: async (panel, name, input = {}) => {
      const answer = await fetch(`${origin()}/sandbox/${panel}/${name}`, {
        method: 'POST',
        body: JSON.stringify(input),
      })
      const { result, error } = await answer.json()
      if (!answer.ok) throw new Error(`${panel}/${name}: ${error}`)
      return result
    },
  }

  async function openPhone(
    address = '/',
    { userId, ownClock, minutesAhead = 0, hasDriver, ...options }: PhoneOptions = {},
  ): Promise<Phone> {
    const context = await browser.newContext({
      viewport: { width: 375, height: 720 },
      hasTouch: true,
      isMobile: true,
      locale: 'zh-CN',
      reducedMotion: 'reduce',
      baseURL: origin(),
      ...options,
    })
    // the oldest browsers that the app supports don't have this function
    await context.addInitScript(() => Reflect.deleteProperty(URL, 'canParse'))
    await context.addInitScript(noteMessages)
    if (!hasDriver) await context.addInitScript(() => Object.defineProperty(UIEvent.prototype, 'detail', { value: 0 }))
    if (ownClock || minutesAhead) await context.clock.install({ time: Date.now() + minutesAhead * 60_000 })
    const page = await context.newPage()
    opened.push(page)
    page.setDefaultTimeout(15_000)
    if (userId) {
      const uuid = randomUUID()
      await desk.turn('users', 'bind', { uuid, userId: String(userId) })
      await page.addInitScript(id => localStorage.setItem('w_openid', JSON.stringify(id)), uuid)
    }
    await page.goto(address)
    if (userId) await page.waitForFunction(id => localStorage.getItem('w_userid') === id, String(userId))
    return Object.assign(page, desk, {
      swipe: (from: Point, to: Point) => swipe(page, from, to),
      tapRepeatedly: (target: Locator, pauses: Iterable<number>) => tapRepeatedly(page, target, pauses),
      says: (text: string) => page.waitForFunction(findMessage, text),
      drawn: () =>
        page.evaluate(
          () => new Promise<void>(done => requestAnimationFrame(() => requestAnimationFrame(() => done()))),
        ),
      async nextAnswer(call: string) {
        const asked = await page.waitForRequest(isTo(call))
        await (await asked.response())?.finished()
      },
      answerThat: (call: string, saysSo: (data: Data) => unknown) =>
        page.waitForResponse(async answer => isTo(call)(answer.request()) && !!saysSo((await answer.json()).data)),
      async pass(seconds: number) {
        for (let left = seconds; left > 0; left -= STEP) {
          await page.clock.runFor(Math.min(left, STEP) * 1000)
          // the clock of the phone is set by hand, but the service needs real time to answer
          await page.waitForTimeout(ANSWER)
        }
      },
    })
  }

  return Object.assign(openPhone, desk)
}
