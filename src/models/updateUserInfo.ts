import { messageOf, succeeded } from '@/api/answer'
import { microUpdateUserInfoApi, type ProfileChange } from '@/api/user'
import { getDispatch } from './storeFactory'

export async function updateUserInfo(change: ProfileChange) {
  const answer = await microUpdateUserInfoApi(change)
  if (!succeeded(answer)) throw messageOf(answer)
  getDispatch()({ type: 'userModel/getUserInfo' }).catch(() => undefined)
  return answer
}
