import { messageOf, succeeded } from '@/api/answer'
import { microUpdateUserInfoApi, type ProfileChange } from '@/api/user'
import { getDispatch } from './storeFactory'

/** Saves a field of the profile and loads the user anew. Fails with the service's message. */
export async function updateUserInfo(change: ProfileChange) {
  const answer = await microUpdateUserInfoApi(change)
  if (!succeeded(answer)) throw messageOf(answer)
  getDispatch()({ type: 'userModel/getUserInfo' }).catch(() => undefined)
  return answer
}
