/*
 * Tests how a new user record is joined with the one in the store. Each test starts with driver 7,
 * who has the credit rating "5".
 */
import { beforeEach, expect, test } from 'vitest'
import { answerCalls } from '../../tests/support/answers'
import { modelRegistry } from './modelRegistry'
import { createApp, getDispatch, getState } from './storeFactory'

/**
 * The answer has no credit rating, so a rating found afterwards can only come from the earlier
 * record.
 */
const answerProfile = (id: number) =>
  answerCalls({
    getUserInfoByCurrentLoginUser: { code: 200, data: { userVO: { id, nickName: '新名字' }, keyValuePairVos: null } },
  })
const info = () => getState().userModel.userInfo

beforeEach(() => {
  createApp({ models: modelRegistry })
  getDispatch()({
    type: 'userModel/updateUserInfo',
    payload: { userInfo: { userId: 7, creditRating: '5' } },
  })
})

test('a blocked driver stays blocked after a change of the profile', async () => {
  answerProfile(7)
  await getDispatch()({ type: 'userModel/getUserInfo' })
  expect(info()).toMatchObject({ nickname: '新名字', creditRating: '5' })
})

test('nothing of another driver is kept', async () => {
  answerProfile(8)
  await getDispatch()({ type: 'userModel/getUserInfo' })
  // The ids 7 and 8 differ, so the old record isn't merged into the new one.
  expect(info().creditRating).toBeUndefined()
})

test('the guest is nobody', () => {
  getDispatch()({
    type: 'userModel/updateUserInfo',
    payload: { userInfo: { userId: 15949 } },
  })
  // The guest is stored with the id 0, so a plain truth test of userId treats guests as no driver.
  expect(info().userId).toBe(0)
  expect(getState().userModel.npsCloseStatus).toBe(false)
})
