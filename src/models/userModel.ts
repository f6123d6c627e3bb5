import {
  addFactoryCollectApi,
  type FavouritesQuery,
  getFactoryCollectApi,
  type IMyFactoryItemSource,
  removeFactoryCollectApi,
} from '@/api/favourites'
import type { IAppLoginResult } from '@/api/login'
import { code } from '@/api/readers'
import type { Id } from '@/api/records'
import { watchDriver } from '@/api/session'
import { type CurrentUser, getAccountApi, type IUserAccountInfo, microGetUserInfoApi } from '@/api/user'
import { settings } from '@/constants/settings'
import { type IMyFactoryItem, myFactoryKeys } from '@/constants/stationRecords'
import { enum_role_type, type enum_sex, type IUserInfo, userInfo, userInfoKeys } from '@/constants/userRecord'
import { readRecord } from '@/utils/records'
import { defineModel } from './storeFactory'

interface UserRoleInfo {
  roleTitle: string
  netCarRole: number
  netCarSignRole: number
  night6Role: number
}

interface UserState {
  userInfo: IUserInfo
  userCollectFactoryList: IMyFactoryItem[]
  userAccountInfo: IUserAccountInfo
  userRoleInfo: UserRoleInfo
  npsCloseStatus: boolean
}

type KeyRecord = Record<string, unknown>

type UserInfoPayload = { type: 'micro'; userInfo: IAppLoginResult } | { type?: undefined; userInfo?: KeyRecord }

const state: UserState = {
  userInfo,
  userCollectFactoryList: [],
  userAccountInfo: { userId: 0, id: 0, restAmount: 0, realRestAmount: 0, rechargeAmount: 0, totalAmount: 0 },
  userRoleInfo: { roleTitle: enum_role_type.normal, netCarRole: 0, netCarSignRole: 0, night6Role: 0 },
  npsCloseStatus: true,
}

/** A login's answer under the keys of the user record. */
export const flattenLogin = ({ userInfo, ...login }: IAppLoginResult): KeyRecord => ({
  ...userInfo.keyValueMap,
  f_id: userInfo.userId,
  f_photo: login.avatar,
  f_username: login.userName,
  f_nickname: login.nickName,
  f_phone: login.phone,
  f_birthday: userInfo.keyValueMap?.f_birth_date,
  jsessionid: login.jsessionid,
})

const flattenCurrentUser = ({ userVO, keyValuePairVos: flags }: CurrentUser): KeyRecord => ({
  f_id: userVO.id,
  f_photo: userVO.userAvatar,
  f_username: flags?.username,
  f_nickname: userVO.nickName,
  f_phone: userVO.mobile,
  f_birthday: flags?.birthDate,
  f_realname: flags?.realname,
  f_sex: flags?.sex,
  f_is_new: flags?.isNew,
  f_vip_status: flags?.vipStatus,
  f_netcar_status: flags?.netcarStatus,
  f_safety_status: flags?.safetyStatus,
  f_attention_status: flags?.attentionStatus,
  f_tips_click: flags?.f_tips_click,
})

/** The profile's answer knows less than the login's: what it can't carry stays, as long as the user is the same. */
function keepUncarried(record: KeyRecord, known: IUserInfo): KeyRecord {
  const carried = new Set(Object.keys(record))
  const kept = Object.entries(userInfoKeys).filter(([, key]) => !carried.has(key))
  return {
    ...Object.fromEntries(kept.map(([field, key]) => [key, known[field as keyof IUserInfo]])),
    ...record,
  }
}

function updateUserInfo(state: UserState, { payload }: { payload: UserInfoPayload }): UserState {
  if (!payload.userInfo) return state
  const source = payload.type === 'micro' ? flattenLogin(payload.userInfo) : payload.userInfo
  const sent = readRecord<IUserInfo>(userInfoKeys, source)
  const next = sent.sex === undefined ? sent : { ...sent, sex: code<enum_sex>()(sent.sex) }
  const guest = String(next.userId) === String(settings.guestUserId)
  return { ...state, userInfo: guest ? { ...next, userId: 0 } : next, npsCloseStatus: !guest }
}

export const userModel = defineModel({
  namespace: 'userModel',
  state,
  reducers: {
    updateUserInfo,
    updateCollectFactoryList: (state, { payload }: { payload: { list?: IMyFactoryItemSource[] | null } }) =>
      payload.list
        ? {
            ...state,
            userCollectFactoryList: payload.list.map(item => readRecord<IMyFactoryItem>(myFactoryKeys, item)),
          }
        : state,
    updateUserAccount: (state, { payload }: { payload: { data: IUserAccountInfo } }) => ({
      ...state,
      userAccountInfo: payload.data,
    }),
    logoutUserInfo: (): UserState => ({ ...state, npsCloseStatus: false }),
    updateNpsCloseStatus: (state, { payload }: { payload: { npsCloseStatus: boolean } }) => ({
      ...state,
      npsCloseStatus: payload.npsCloseStatus,
    }),
  },
  effects: {
    async getUserInfo(_action, { call, put, select }) {
      const sameDriver = watchDriver()
      const { code, data } = await call(microGetUserInfoApi)
      if (String(code) !== '200') throw '获取用户信息失败'
      if (data && sameDriver()) {
        const known: IUserInfo = select(({ userModel }) => userModel.userInfo)
        const record = flattenCurrentUser(data)
        const same = String(known.userId) === String(data.userVO.id)
        put({ type: 'updateUserInfo', payload: { userInfo: same ? keepUncarried(record, known) : record } })
      }
      return data
    },
    async getCollectFactoryList({ payload }: { payload: FavouritesQuery }, { call, put }) {
      const sameDriver = watchDriver()
      const { success, data } = await call(getFactoryCollectApi, payload)
      if (!success) return undefined
      if (sameDriver()) put({ type: 'updateCollectFactoryList', payload: { list: data } })
      return data
    },
    addFactoryCollect: async ({ payload }: { payload: { factoryId: Id } }, { call }) =>
      (await call(addFactoryCollectApi, payload)).success || undefined,
    removeFactoryCollect: async ({ payload }: { payload: { factoryId: Id } }, { call }) =>
      (await call(removeFactoryCollectApi, payload)).success || undefined,
    async getAccountByUserId({ payload }: { payload: { userId: Id } }, { call, put }) {
      const sameDriver = watchDriver()
      const { code, data } = await call(getAccountApi, payload)
      if (String(code) !== '200') return undefined
      if (data && sameDriver()) put({ type: 'updateUserAccount', payload: { data } })
      return data
    },
  },
})
