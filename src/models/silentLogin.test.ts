/*
 * Checks which login wins when several overlap, or when the driver logs out or changes in the
 * meantime. The tests hold back the service's answer, change the state and then let the answer
 * arrive. What counts afterwards is the user in the store and the id in storage. Further tests
 * cover the renewal of sessions and the forms in which ids and driver data come.
 */
import { beforeEach, expect, test } from 'vitest'
import { getStorage, setStorage } from '@/platform/storage'
import { answerCalls } from '../../tests/support/answers'
import { modelRegistry } from './modelRegistry'
import { beginLogin, forgetLogins, getOpenidAndLogin, relogin } from './silentLogin'
import { createApp, getState } from './storeFactory'

/**
 * Gives a promise that the test settles by hand. The first `resolve` is a placeholder: the
 * promise's callback replaces it before the function returns.
 */
function later() {
  let resolve = (_answer: unknown) => {}
  const promise = new Promise<unknown>(done => {
    resolve = done
  })
  return { promise, resolve }
}

const answerLogin = (answer: unknown) => answerCalls({ getInfoByUUID: () => answer })

const guest = 15949
const login = (userId: number, jsessionid = `session-${userId}`) => ({ userInfo: { userId }, jsessionid })
const user = () => getState().userModel.userInfo.userId

beforeEach(() => {
  localStorage.clear()
  forgetLogins()
  createApp({ models: modelRegistry })
})

test('a slow guest login does not replace the driver who has signed in meanwhile', async () => {
  const guestLogin = later()
  answerLogin(guestLogin.promise)
  const bySms = beginLogin()
  const silent = getOpenidAndLogin({ openId: '7wqrt' })
  // Say the two logins have numbers 1 and 2. The driver's own login marks all begun so far as
  // outdated, up to 2, so the guest's answer is ignored although its login began later.
  bySms.accept(login(7), { byDriver: true })
  guestLogin.resolve({ code: 200, data: login(guest) })

  // The outdated login resolves with the result that won, not with its own answer.
  expect((await silent).userInfo.userId).toBe(7)
  expect(user()).toBe(7)
  expect(getStorage('w_userid')).toBe(7)
})

// The second id lies beyond 9007199254740991, the largest integer up to which a number is exact,
// so it has to stay text.
test.each([
  ['20001', 20001],
  ['90071992547409931', '90071992547409931'],
])('a driver whose id comes as "%s" is remembered as %j', async (userId, kept) => {
  answerLogin({ code: 200, data: { userInfo: { userId } } })
  await getOpenidAndLogin()
  expect(getStorage('w_userid')).toBe(kept)
})

test('a login that was under way at the log-out brings nobody back', async () => {
  const ownLogin = later()
  answerLogin(ownLogin.promise)
  const silent = getOpenidAndLogin()
  // This outdates the running login and clears the latest result, so `accept` has nothing to
  // return and throws.
  forgetLogins()
  ownLogin.resolve({ code: 200, data: login(7) })
  await expect(silent).rejects.toThrow()
  expect(user()).toBeUndefined()
})

test.each([
  ['logged the driver out', undefined],
  ['logged in the next driver', 8],
])('a login that was under way when another tab has %s changes nothing', async (_, holder) => {
  const ownLogin = later()
  answerLogin(ownLogin.promise)
  setStorage('w_userid', 7)
  const silent = getOpenidAndLogin()
  // Writing to storage plays the part of the other tab. The stored driver is now neither the 7
  // from the start of the login nor the 7 in its answer, or there is none.
  setStorage('w_userid', holder)
  ownLogin.resolve({ code: 200, data: login(7) })
  await expect(silent).rejects.toThrow()
  // The late answer must not leave its session behind either.
  expect([getStorage('w_userid'), getStorage('jsessionid')]).toEqual([holder, undefined])
})

// A missing user id is treated like the guest's: both log in with the guest's open id, while a
// driver logs in with the stored device id.
test.each([
  ['nobody', undefined, '7wqrt'],
  ['the guest', guest, '7wqrt'],
  ['a driver', 7, 'device'],
])('an expired session of %s is renewed for the same', async (_, userId, uuid) => {
  setStorage('w_openid', 'device')
  setStorage('w_userid', userId)
  const calls = answerLogin({ code: 200, data: login(userId ?? guest) })
  await relogin()
  expect(calls).toMatchObject([{ uuid }])
})

test('a login without a session renews nothing', async () => {
  answerLogin({ code: 200, data: login(7, '') })
  // The login itself succeeds, and `relogin` then rejects with its result because that holds no
  // session id.
  await expect(relogin()).rejects.toMatchObject({ userInfo: { userId: 7 } })
})

test('a login tells what the service knows of its driver, in whatever form that comes', async () => {
  // The values are mixed on purpose: the number 5 becomes the text '5', '1' and 0 become true and
  // false, and null becomes undefined.
  const flags = { f_quality_rating: 5, f_safety_status: '1', f_attention_status: 0, f_sex: null }
  answerLogin({ code: 200, data: { ...login(7), nickName: null, userInfo: { userId: 7, keyValueMap: flags } } })
  await getOpenidAndLogin()
  const { nickname, sex, ...driver } = getState().userModel.userInfo
  expect(driver).toMatchObject({ creditRating: '5', safetyStatus: true, attentionStatus: false })
  expect([nickname, sex]).toEqual([undefined, undefined])
})
