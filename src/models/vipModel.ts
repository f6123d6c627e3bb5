/*
 * Keeps the member status of the driver and the list of levels. Each effect takes a ticket before
 * its request and stores the answer only if the ticket is still the newest. The logout takes new
 * tickets too, which makes all running requests outdated.
 */
import { succeeded } from '@/api/answer'
import { getUserVipInfo, getVipInfoList, type IUserVipInfo, type IVipLevelInfo } from '@/api/member'
import { newestOnly } from './newestOnly'
import { defineModel } from './storeFactory'

const initialMember: IUserVipInfo = {
  currentPoint: 0,
  currentLevel: 1,
  currentLevelName: '',
  distancePoint: 0,
  nextLevelName: '',
  vipProductCount: 0,
  unclaimedVipProductCount: 0,
  vipMonthlyCardInfo: [],
}

const firstLevel: IVipLevelInfo = {
  level: 1,
  vipName: '新手',
  currentLevel: 1,
  currentPoint: 0,
  accumulateLevelPoint: 7,
  showPoint: 7,
  distancePoint: 7,
  distanceCurrentPoint: 0,
  nextLevel: 2,
  nextLevelName: '白银级',
  vipCardConfig: {},
  vipBannerUrl: '',
  vipMonthlyCardInfo: [],
}

/**
 * The list starts with the first level, so it isn't empty before the service has answered.
 */
const state = {
  userVipInfo: initialMember,
  /** False as long as `userVipInfo` is only the start value. */
  isMemberKnown: false,
  vipInfoList: [firstLevel],
}
/**
 * One for each kind of request: with a shared one, loading the levels would make a running request
 * for the member status outdated.
 */
const requestMember = newestOnly()
const requestLevels = newestOnly()

export const vipModel = defineModel({
  namespace: 'vipModel',
  state,
  reducers: {
    updateUserVipInfo: (state, { payload }: { payload: IUserVipInfo }) => ({
      ...state,
      userVipInfo: payload,
      isMemberKnown: true,
    }),
    updateVipInfoList: (state, { payload }: { payload: IVipLevelInfo[] }) => ({ ...state, vipInfoList: payload }),
    logoutVipInfo() {
      // answers that are still on their way belong to the driver who has logged out
      requestMember()
      requestLevels()
      // The start value from above, since the reducer takes no parameter; isMemberKnown is false
      // again.
      return state
    },
  },
  effects: {
    async getUserVipInfo(_action, { call, put }) {
      const isNewest = requestMember()
      const answer = await call(getUserVipInfo)
      // After a failure the store keeps what it had, and the caller gets undefined.
      if (!succeeded(answer) || !answer.data) return undefined
      // An outdated answer isn't stored, but its caller still receives it.
      if (isNewest()) put({ type: 'updateUserVipInfo', payload: answer.data })
      return answer.data
    },
    async getVipInfoList(_action, { call, put }) {
      const isNewest = requestLevels()
      const answer = await call(getVipInfoList)
      if (!succeeded(answer) || !answer.data) return undefined
      if (isNewest()) put({ type: 'updateVipInfoList', payload: answer.data })
      return answer.data
    },
  },
})
