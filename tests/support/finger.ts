import type { Locator, Page } from 'playwright-core'

export interface Point {
  x: number
  y: number
}

/** Touches with given times, because on a busy machine a finger would otherwise seem too slow. */
async function openFinger(page: Page) {
  const finger = await page.context().newCDPSession(page)
  return (type: 'touchStart' | 'touchMove' | 'touchEnd', time: number, ...touchPoints: Point[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp: time / 1000 })
}

export async function swipe(page: Page, from: Point, to: Point) {
  await page.waitForFunction(({ x, y }) => document.elementFromPoint(x, y)?.closest('section'), from)
  const touch = await openFinger(page)
  let time = Date.now() - 300
  await touch('touchStart', time, from)
  for (let part = 0.1; part <= 1; part += 0.1) {
    time += 25
    await touch('touchMove', time, { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part })
  }
  await touch('touchEnd', time + 25)
}

export async function tapRepeatedly(page: Page, target: Locator, pauses: Iterable<number>) {
  await target.hover({ trial: true })
  const { x, y, width, height } = (await target.boundingBox()) as DOMRect
  const touch = await openFinger(page)
  let time = Date.now()
  const tap = () =>
    Promise.all([touch('touchStart', time, { x: x + width / 2, y: y + height / 2 }), touch('touchEnd', time)])
  await tap()
  for (const pause of pauses) {
    // the times are never ahead of the clock, so that the test's next tap comes after these
    await page.waitForTimeout(pause)
    time += pause
    await tap()
  }
}
