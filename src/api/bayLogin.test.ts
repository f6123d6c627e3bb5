/*
 * Runs `kestroLogin` against a replaced `fetch` that answers both requests of the exchange: the
 * first gives a one-time code, the second a bay token for that code. Each test starts with 'old
 * token' in storage and then looks at which token is left there.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { settings } from '@/constants/settings'
import { getStorage, setStorage } from '@/platform/storage'
import { kestroLogin } from './bayLogin'

const CODE = { code: 200, data: 'one-time' }

let posted: unknown[]

/**
 * Recognises the request for the code by its address and answers it with HTTP 200. Any other
 * request counts as the login: its body goes into `posted`, and `status` applies to it alone.
 */
function serviceAnswers(code: object, login: object, status = 200) {
  const fetch = async (url: string, { body }: RequestInit) => {
    if (url.includes('/auth/getCodeByCurrentLoginUser')) return new Response(JSON.stringify(code))
    posted.push(JSON.parse(body as string))
    return new Response(JSON.stringify(login), { status })
  }
  vi.stubGlobal('fetch', vi.fn(fetch))
}

beforeEach(() => {
  posted = []
  setStorage('authorizationKestro', 'old token')
  // Vitest runs a function returned from `beforeEach` after the test, so the replaced `fetch`
  // doesn't reach the next one.
  return () => vi.unstubAllGlobals()
})

it('exchanges the code of the current login for a bay token', async () => {
  serviceAnswers(CODE, { code: '200', data: { accessToken: 'new token' } })
  await kestroLogin()
  expect(posted).toEqual([{ code: 'one-time' }])
  expect(getStorage('authorizationKestro')).toBe('new token')
})

it.each([
  ['the former driver', 'old', 20001],
  ['the guest', 'old', settings.guestUserId],
  ['a phone without a user', 'new', undefined],
])('a late code that %s has asked for leaves the next driver with the %s token', async (_, token, asker) => {
  serviceAnswers(CODE, { code: '200', data: { accessToken: 'new token' } })
  setStorage('w_userid', asker)
  // `kestroLogin` reads the asker before its first wait, so the driver set on the next line
  // arrives while the code is still on its way.
  const login = kestroLogin().catch(() => undefined)
  setStorage('w_userid', 20002)
  await login
  expect(getStorage('authorizationKestro')).toBe(`${token} token`)
})

it.each([
  { fault: 'no code', code: { code: 500, msg: '未登录' }, login: {}, status: 200, logins: 0 },
  { fault: 'no token', code: CODE, login: { code: '500' }, status: 200, logins: 1 },
  { fault: 'a refused login', code: CODE, login: { message: '拒绝' }, status: 400, logins: 1 },
])('fails and keeps the old token after $fault', async ({ code, login, status, logins }) => {
  serviceAnswers(code, login, status)
  await expect(kestroLogin()).rejects.toBeDefined()
  expect(posted).toHaveLength(logins)
  expect(getStorage('authorizationKestro')).toBe('old token')
})
