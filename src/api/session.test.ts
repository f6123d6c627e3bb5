/*
 * Checks when a tab counts as outdated: each fresh copy of the session module plays a tab, and
 * localStorage plays the phone that they share.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { settings } from '@/constants/settings'
import { setStorage } from '@/platform/storage'

/** Each tab of a browser has its own copy of the module. */
async function openTab() {
  // Without this, the import would return the cached module, with `served` left over from an
  // earlier test.
  vi.resetModules()
  return import('./session')
}

beforeEach(() => localStorage.clear())

test('a tab is outdated once another one has changed the driver, and stays so whoever logs in behind it', async () => {
  const { isOutdated, keepDriver } = await openTab()
  keepDriver(settings.guestUserId)
  setStorage('w_userid', undefined)
  expect(isOutdated()).toBe(false)
  setStorage('w_userid', 20001)
  expect(isOutdated()).toBe(true)
  // The store already holds 20001, but `served` stays empty because the tab was outdated before
  // this login.
  keepDriver(20001)
  expect(isOutdated()).toBe(true)
})

test('a phone that can store no driver has none that could change', async () => {
  const { isOutdated, keepDriver } = await openTab()
  vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('full')
  })
  // Nothing gets stored, so `served` is read back as empty. Taking the argument instead would
  // leave the tab outdated for good.
  keepDriver(20001)
  expect(isOutdated()).toBe(false)
})
