/*
 * Sends a change of the profile and then reads the profile again, which also brings the store up
 * to date.
 */
import { dataOf, orFound } from '@/api/answer'
import type { IUserInfo } from '@/api/login'
import { microUpdateUserInfoApi, type ProfileChange } from '@/api/user'
import { getDateFormat } from '@/utils/dates'
import { getDispatch } from './storeFactory'

const readProfile = () => getDispatch()({ type: 'userModel/getUserInfo' })

/**
 * Compares only the fields that were changed. The two sides name them differently, and the
 * birthday has to become year-month-day before a strict comparison can match.
 */
function isSaved(change: ProfileChange, { nickname, realname, birthday, sex, photo }: IUserInfo) {
  const birthDate = birthday && getDateFormat(birthday, 'Y-M-D')
  const saved: Record<string, unknown> = { nickName: nickname, realName: realname, birthDate, sex, avatar: photo }
  return Object.entries(change).every(([name, value]) => saved[name] === value)
}

export async function updateUserInfo(change: ProfileChange) {
  await orFound(dataOf(microUpdateUserInfoApi(change)), async () => {
    const profile = await readProfile()
    return !!profile && isSaved(change, profile.userInfo)
  })
  // Not awaited, so a failed refresh doesn't make the finished change fail.
  readProfile().catch(() => undefined)
}
