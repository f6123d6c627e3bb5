/*
 * Tests when the id of a partner's user is saved for a driver: at once if the message names the
 * driver, otherwise at a later login. The stubbed fetch gives the same answer to each request and
 * keeps the bodies that go to the save address.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { settings } from '@/constants/settings'
import { modelRegistry } from './modelRegistry'
import { createApp, getDispatch } from './storeFactory'

const uuid = '6866094314'
let saved: unknown[]

const receive = (userId?: number) =>
  getDispatch()({ type: 'thirdUserModel/decryptThirdUserInfo', payload: { biz_content: 'sealed', uuid, userId } })
const signIn = (userId: number) => getDispatch()({ type: 'thirdUserModel/savethirdUser', payload: { uuid, userId } })

beforeEach(() => {
  saved = []
  createApp({ models: modelRegistry })
  vi.stubGlobal('fetch', async (address: string, { body }: RequestInit) => {
    if (address.endsWith('/thirdCompanyUser/save')) saved.push(JSON.parse(body as string))
    return Response.json({ success: true, data: { thirdUserId: 'p1' } })
  })
  // Vitest runs the returned function after each test.
  return () => vi.unstubAllGlobals()
})

it('saves the id at the partner with the driver who is signed in', async () => {
  await receive(5)
  expect(saved).toEqual([{ thirdUserId: 'p1', userId: 5, uuid }])
})

it('saves it after a later login, but never with the guest', async () => {
  await signIn(5)
  await receive()
  await signIn(settings.guestUserId)
  // Nothing is saved so far: at the first sign-in the partner's id was still empty, the message
  // named no user, and the guest is refused.
  expect(saved).toEqual([])
  await signIn(5)
  expect(saved).toEqual([{ thirdUserId: 'p1', userId: 5, uuid }])
})
