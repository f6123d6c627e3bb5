/*
 * Keeps the driver's record, account and favourite stations. The effects that load data ask the
 * service, check that the driver is still the same and only then hand the data to a reducer; they
 * return it to the caller as well. The effects that add or remove a favourite leave the list in
 * the store as it is, so it has to be loaded again to show the change.
 */
import { succeeded } from '@/api/answer'
import {
  addFactoryCollectApi,
  type FavouritesQuery,
  getFactoryCollectApi,
  type IMyFactoryItem,
  removeFactoryCollectApi,
} from '@/api/favourites'
import type { IUserInfo } from '@/api/login'
import { type Id, sameId } from '@/api/records'
import { watchDriver } from '@/api/session'
import { getAccountApi, type IUserAccountInfo, microGetUserInfoApi } from '@/api/user'
import { settings } from '@/constants/settings'
import { enum_credit_rating, enum_role_type } from '@/constants/userRecord'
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

/**
 * The start value has no userId: undefined means that the user isn't known yet, while 0 means the
 * guest.
 */
const state: UserState = {
  userInfo: {
    username: '',
    nickname: '',
    realname: '',
    phone: '',
    birthday: '',
    isNew: false,
    vipStatus: false,
    creditRating: enum_credit_rating.normal,
    costFloating: 0,
    netcarStatus: false,
    safetyStatus: false,
    attentionStatus: false,
    tipsClick: false,
  },
  userCollectFactoryList: [],
  userAccountInfo: { userId: 0, id: 0, restAmount: 0, realRestAmount: 0, rechargeAmount: 0, totalAmount: 0 },
  userRoleInfo: { roleTitle: enum_role_type.normal, netCarRole: 0, netCarSignRole: 0, night6Role: 0 },
  npsCloseStatus: true,
}

/**
 * Replaces the whole record, so whoever wants to keep old fields must put them into the payload.
 * The guest's id becomes 0, and npsCloseStatus becomes false for the guest and true for everyone
 * else.
 */
function updateUserInfo(state: UserState, { payload }: { payload: { userInfo: IUserInfo } }): UserState {
  const { userInfo } = payload
  const isGuest = sameId(userInfo.userId, settings.guestUserId)
  return { ...state, userInfo: isGuest ? { ...userInfo, userId: 0 } : userInfo, npsCloseStatus: !isGuest }
}

export const userModel = defineModel({
  namespace: 'userModel',
  state,
  reducers: {
    updateUserInfo,
    updateCollectFactoryList: (state, { payload }: { payload: { list: IMyFactoryItem[] } }) => ({
      ...state,
      userCollectFactoryList: payload.list,
    }),
    updateUserAccount: (state, { payload }: { payload: { data: IUserAccountInfo } }) => ({
      ...state,
      userAccountInfo: payload.data,
    }),
    // Takes no parameter, so `state` is the start value above and not the current state. All data
    // of the driver goes, and userId is undefined again.
    logoutUserInfo: (): UserState => ({ ...state, npsCloseStatus: false }),
    updateNpsCloseStatus: (state, { payload }: { payload: { npsCloseStatus: boolean } }) => ({
      ...state,
      npsCloseStatus: payload.npsCloseStatus,
    }),
  },
  effects: {
    async getUserInfo(_action, { call, put, select }) {
      // Has to come before the request, so that sameDriver can tell afterwards whether the driver
      // changed while the answer was on its way.
      const sameDriver = watchDriver()
      const answer = await call(microGetUserInfoApi)
      // Here a failure rejects, while the favourites return undefined, so callers have to catch
      // it.
      if (!succeeded(answer)) throw '获取用户信息失败'
      const { data } = answer
      if (data && sameDriver()) {
        const known: IUserInfo = select(({ userModel }) => userModel.userInfo)
        // a login brings fields that the profile lacks, so they are kept
        const kept = sameId(known.userId, data.userInfo.userId) ? known : {}
        // The profile comes last and wins. With { userId: 7, creditRating: '5' } in the store and
        // a profile of 7 with a new nickname, the result has both the new nickname and the rating
        // "5".
        put({ type: 'updateUserInfo', payload: { userInfo: { ...kept, ...data.userInfo } } })
      }
      // Returned even if the driver has changed; only the store is guarded.
      return data
    },
    async getCollectFactoryList({ payload }: { payload: FavouritesQuery }, { call, put }) {
      const sameDriver = watchDriver()
      const { success, data } = await call(getFactoryCollectApi, payload)
      // Undefined means a failure, which the caller can tell from an empty list.
      if (!success) return undefined
      if (data && sameDriver()) put({ type: 'updateCollectFactoryList', payload: { list: data } })
      return data
    },
    // Gives undefined instead of false when the service refuses.
    addFactoryCollect: async ({ payload }: { payload: { factoryId: Id } }, { call }) =>
      (await call(addFactoryCollectApi, payload)).success || undefined,
    removeFactoryCollect: async ({ payload }: { payload: { factoryId: Id } }, { call }) =>
      (await call(removeFactoryCollectApi, payload)).success || undefined,
    async getAccountByUserId({ payload }: { payload: { userId: Id } }, { call, put }) {
      const sameDriver = watchDriver()
      const { data } = await call(getAccountApi, payload)
      // Without data the account in the store stays as it was.
      if (data && sameDriver()) put({ type: 'updateUserAccount', payload: { data } })
      return data
    },
  },
})
