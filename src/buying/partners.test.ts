/*
 * Checks that linkPartnerAccount opens the page of the last partner at which the driver has no
 * account yet, and that it opens nothing in five other cases. The stubbed fetch answers with the
 * partners of the row, so the app's own request code runs too.
 */
import { afterEach, expect, it, vi } from 'vitest'
import type { MachineStation } from '@/api/machineInfo'
import { topPage } from '@/platform/pageStack'
import { linkPartnerAccount } from './partners'

const station = { id: 101, factoryDevice: { deviceNo: '3001' } } as MachineStation
const partner = (name: string, more = {}) => ({
  thirdPayType: '3',
  redirectUrl: `https://partner.example.com/${name}?from=wash`,
  supportType: '1,3',
  ...more,
})

afterEach(() => vi.unstubAllGlobals())

it('leads to the last partner without a linked account', async () => {
  // The search runs from the end, so it passes over `linked` and stops at `second` before it gets
  // to `first`.
  const partners = [partner('first'), partner('second'), partner('linked', { thirdUserId: '7' })]
  vi.stubGlobal('fetch', async () => Response.json({ success: true, data: partners }))
  expect(await linkPartnerAccount(station, 20001, () => false)).toBe(true)
  // The partner's address has a query already, so the machine's number is joined to it with `&`.
  expect(topPage()?.params.webUrl).toBe('https://partner.example.com/second?from=wash&machine_no=3001')
})

it.each([
  { who: 'a guest', userId: 0, partners: [partner('first')] },
  { who: 'a driver with an account there', userId: 1, partners: [partner('first', { thirdUserId: '7' })] },
  { who: 'a driver whose partner needs none', userId: 1, partners: [partner('first', { supportType: '1,2' })] },
  { who: 'a driver at a station without partners', userId: 1, partners: null },
  { who: 'a driver who has left the order', userId: 1, partners: [partner('first')], isAway: true },
])('leads $who nowhere', async ({ userId, partners, isAway = false }) => {
  vi.stubGlobal('fetch', async () => Response.json({ success: true, data: partners }))
  expect(await linkPartnerAccount(station, userId, () => isAway)).toBe(false)
})
