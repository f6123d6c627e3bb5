/*
 * Walks through pageTable and checks that each page fills, stops loading, throws nothing and has
 * no field with small text. The table is divided among PHONES tests with a phone each. Within a
 * test only the hash changes, so its pages run in one app and share one list of errors.
 */
import type { Locator } from 'playwright-core'
import { expect, test } from 'vitest'
import { pageTable } from '../src/app/pageTable'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

const PHONES = 4

/** An iPhone zooms into fields with smaller text, and doesn't zoom out again. */
const smallFields = (phone: Phone) =>
  phone
    .locator('input, select, textarea')
    .evaluateAll(fields =>
      fields.filter(field => Number.parseFloat(getComputedStyle(field).fontSize) < 16).map(field => field.outerHTML),
    )

/**
 * The header's text is removed first, so a page with nothing but its title counts as empty. A
 * picture alone is enough.
 */
async function isFilled(page: Locator) {
  const header = page.locator('header').first()
  const title = (await header.count()) ? await header.innerText() : ''
  return (await page.innerText()).replace(title, '').trim() !== '' || (await page.locator('img').count()) > 0
}

/** Opened without the values that a link would bring, a page has to say so and must not crash. */
test.each(Array.from({ length: PHONES }, (_, phone) => phone))('every page opens (%i)', async place => {
  const phone = await openPhone('/', { userId: 20001, viewport: { width: 320, height: 640 } })
  const errors: string[] = []
  phone.on('pageerror', error => errors.push(error.message))
  // With 10 pages, the phone at place 1 would get those with index 1, 5 and 9.
  const pages = pageTable.filter((_, index) => index % PHONES === place)
  for (const [path] of pages) {
    await phone.evaluate(address => {
      location.hash = address
    }, path)
    // The last section is the page opened most recently.
    const top = phone.locator('#app > section').last()
    await expect.poll(() => isFilled(top), { message: path }).toBe(true)
    // Checked only once the page is filled, since an error message fills it too.
    expect(await top.innerText(), path).not.toMatch(/页面(不存在|出错了)/)
    await expect.poll(() => top.locator('.ring').count(), { message: `${path} loads for ever` }).toBe(0)
    expect(errors, path).toEqual([])
    expect(await smallFields(phone), path).toEqual([])
  }
})
