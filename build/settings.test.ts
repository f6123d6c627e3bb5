/*
 * Checks how environment variables become settings, starting from a complete environment and
 * changing a few values in each test.
 */
import { expect, it } from 'vitest'
import { realEnvironment } from '../tests/support/realEnvironment'
import { settingsFromEnvironment } from './settings'

it('reads addresses with a slash at their end, lists and numbers', () => {
  const settings = settingsFromEnvironment({
    ...realEnvironment,
    CARWASH_SERVICE_ORIGIN: 'https://service.example.com/',
    CARWASH_BANK_WEB_HOSTS: 'one.example.com, two.example.com:8443',
    CARWASH_GUEST_USER_ID: '15949',
  })
  expect(settings).toMatchObject({
    serviceOrigin: 'https://service.example.com',
    bankWebHosts: ['one.example.com', 'two.example.com:8443'],
    guestUserId: 15949,
  })
})

// A blank value counts as missing, an origin can't have a path, and a host can't have a protocol.
it.each([
  ['CARWASH_SERVICE_ORIGIN', undefined],
  ['CARWASH_OFFICIAL_PHONE', ' '],
  ['CARWASH_SERVICE_ORIGIN', 'service.example.com'],
  ['CARWASH_WEB_ORIGIN', 'https://www.example.com/pages'],
  ['CARWASH_PARTNER_PAGE_HOST', 'https://partner.example.com'],
  ['CARWASH_MAP_TILES', '/tiles/{z}/{x}/{y}.png'],
  ['CARWASH_GUEST_USER_ID', 'guest'],
])('%s=%s stops the build with its name', (name, value) => {
  expect(() => settingsFromEnvironment({ ...realEnvironment, [name]: value })).toThrow(name)
})

it('names everything that is to be mended at once', () => {
  const faulty = { ...realEnvironment, CARWASH_WEB_ORIGIN: 'www', CARWASH_MAP_LOGO: undefined, CARWASH_SAFE_PHONE: '' }
  // The faults stand on separate lines, so the pattern needs the `s` flag to reach across them. It
  // also expects them in the order of the settings.
  expect(() => settingsFromEnvironment(faulty)).toThrow(/WEB_ORIGIN.*MAP_LOGO.*SAFE_PHONE/s)
})
