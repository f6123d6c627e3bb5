import { beforeEach, expect, test, vi } from 'vitest'
import { type IAppLoginResult, microGetInfoByUUIDApi } from '@/api/login'
import { getStorage, setStorage } from '@/platform/storage'
import { modelRegistry } from './modelRegistry'
import { beginLogin, forgetLogins, getOpenidAndLogin, relogin } from './silentLogin'
import { createApp, getState } from './storeFactory'

vi.mock('@/api/login')
const ask = vi.mocked(microGetInfoByUUIDApi)

const guest = 15949
const login = (userId: number, more: Partial<IAppLoginResult> = {}): IAppLoginResult => ({
  userInfo: { userId },
  jsessionid: `session-${userId}`,
  ...more,
})
const user = () => getState().userModel.userInfo.userId

beforeEach(() => {
  localStorage.clear()
  forgetLogins()
  createApp({ models: modelRegistry })
  ask.mockReset()
})

test('a slow guest login does not replace the driver who has signed in meanwhile', async () => {
  let answerGuest = (_answer: unknown) => {}
  ask.mockReturnValue(
    new Promise(resolve => {
      answerGuest = resolve
    }) as never,
  )
  const bySms = beginLogin()
  const silent = getOpenidAndLogin({ openId: '7wqrt' })
  bySms.accept(login(7), { byDriver: true })
  answerGuest({ code: 200, data: login(guest) })

  expect((await silent).f_id).toBe(7)
  expect(user()).toBe(7)
  expect(getStorage('w_userid')).toBe(7)
})

test('a login that was under way at the log-out brings nobody back', async () => {
  let answerLogin = (_answer: unknown) => {}
  ask.mockReturnValue(
    new Promise(resolve => {
      answerLogin = resolve
    }) as never,
  )
  const silent = getOpenidAndLogin()
  forgetLogins()
  answerLogin({ code: 200, data: login(7) })
  await expect(silent).rejects.toThrow()
  expect(user()).toBeUndefined()
})

test.each([
  ['nobody', undefined, '7wqrt'],
  ['the guest', guest, '7wqrt'],
  ['a driver', 7, 'device'],
])('an expired session of %s is renewed for the same', async (_, userId, uuid) => {
  setStorage('w_openid', 'device')
  setStorage('w_userid', userId)
  ask.mockResolvedValue({ code: 200, data: login(userId ?? guest) })
  await relogin()
  expect(ask).toHaveBeenCalledWith({ uuid })
})

test('a login without a session renews nothing', async () => {
  ask.mockResolvedValue({ code: 200, data: login(7, { jsessionid: '' }) })
  await expect(relogin()).rejects.toMatchObject({ f_id: 7 })
})
