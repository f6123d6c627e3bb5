import { APPLICATION } from '@/constants/client'
import type { enum_sex } from '@/constants/userRecord'
import { get, PATIENT, post, postForm } from './endpoint'
import { asSent, code, driverId, flag, maybe, moment, number, reading, record, type Sent, text } from './readers'
import type { Id } from './records'
import { withFixed } from './withFixed'

const name = maybe(text)

const told = record({
  username: name,
  realname: name,
  birthDate: name,
  sex: code<enum_sex>(),
  isNew: flag,
  vipStatus: flag,
  netcarStatus: flag,
  safetyStatus: flag,
  attentionStatus: flag,
  f_tips_click: flag,
})

export interface SentProfile {
  userVO: { id: Id; userAvatar?: string; nickName?: string; mobile?: string; createTime?: string | number }
  keyValuePairVos: Sent<typeof told> | null
}

function profile({ userVO, keyValuePairVos }: SentProfile) {
  const { birthDate: birthday, f_tips_click: tipsClick, ...more } = told(keyValuePairVos ?? {})
  return {
    userInfo: {
      ...more,
      userId: driverId(userVO.id),
      photo: name(userVO.userAvatar),
      nickname: name(userVO.nickName),
      phone: name(userVO.mobile),
      birthday,
      tipsClick,
    },
    createTime: moment(userVO.createTime),
  }
}

export type ProfileChange =
  { nickName: string } | { realName: string } | { birthDate: string } | { sex: number } | { avatar: string }

const account = record({
  userId: asSent<Id>,
  id: asSent<Id>,
  restAmount: number,
  /** The most that can be paid from the account. */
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

export const microGetUserInfoApi = reading(
  get<void, SentProfile | null>('/user/getUserInfoByCurrentLoginUser'),
  profile,
)

export const microUpdateUserInfoApi = post<ProfileChange>('/user/updateUserByCurrentLoginUser', PATIENT)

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
