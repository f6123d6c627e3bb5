import { APPLICATION } from '@/constants/client'
import { get, post, postForm } from './endpoint'
import { asSent, number, reading, record, type Sent } from './readers'
import type { Id } from './records'
import { withFixed } from './withFixed'

export interface CurrentUser {
  userVO: { id: Id; userAvatar?: string; nickName?: string; mobile?: string; createTime?: string | number }
  /** Nothing for a driver who has told nothing yet. */
  keyValuePairVos: {
    username?: string
    birthDate?: string
    realname?: string
    sex?: number | string
    isNew?: string
    vipStatus?: string
    netcarStatus?: string
    safetyStatus?: string
    attentionStatus?: string
    f_tips_click?: string
  } | null
}

/** One field at a time. */
export type ProfileChange =
  { nickName: string } | { realName: string } | { birthDate: string } | { sex: number } | { avatar: string }

/** The stored-value account; money in yuan. */
const account = record({
  userId: asSent<Id>,
  id: asSent<Id>,
  restAmount: number,
  /** A balance payment takes at most this much. */
  realRestAmount: number,
  rechargeAmount: number,
  totalAmount: number,
})
export type SentAccount = Sent<typeof account>
export type IUserAccountInfo = ReturnType<typeof account>

export interface UploadPolicy {
  policy: string
  accessid: string
  signature: string
}

export interface UserFlags {
  userId: Id
  keyValuePairCommandList: { keyName: 'f_attention_status' | 'f_safety_status'; keyValue: 0 | 1 }[]
}

export const microGetUserInfoApi = get<void, CurrentUser | null>('/user/getUserInfoByCurrentLoginUser')

export const microUpdateUserInfoApi = post<ProfileChange>('/user/updateUserByCurrentLoginUser')

export const getAccountApi = reading(get<{ userId: Id }, SentAccount | null>('/vdl-user/account/get'), account)

export const getPolicy = post<void, UploadPolicy | null>('/z7z8/file/getPolicy')

export const updatePhone = withFixed<{ newMobile: string; msgCode: string }, unknown>(post('/auth/update/mobile'), {
  entrance: 'app',
  application: APPLICATION,
  thirdChannel: 'Application',
})

export const microSaveOrUpdateUserKeyValueApi = post<UserFlags>('/user/userKeyValue/saveOrUpdate')

export const microLogOutApi = withFixed<{ mobile: string }, unknown>(postForm('/auth/logOut'), {
  loginType: 'LOGIN_APP',
})
