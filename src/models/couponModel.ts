/*
 * Keeps the driver's count of unused coupons and a chosen vehicle until reset empties both.
 */
import { succeeded } from '@/api/answer'
import { getUserTicketNumApi } from '@/api/coupons'
import { watchDriver } from '@/api/session'
import type { Vehicle } from '@/api/vehicles'
import type { enum_ticket_status } from '@/constants/products'
import { defineModel } from './storeFactory'

interface CouponState {
  unUsedCouponCount?: number
  carBindNo?: Vehicle
}

const state: CouponState = {}

export const couponModel = defineModel({
  namespace: 'couponModel',
  state,
  reducers: {
    reset: () => state,
    updateUnUsedCouponCount: (state, { payload }: { payload: number }) => ({ ...state, unUsedCouponCount: payload }),
    setCarBindNo: (state, { payload }: { payload?: Vehicle }) => ({ ...state, carBindNo: payload }),
  },
  effects: {
    // The caller gets the count as well as the store; undefined means that there is no usable
    // answer, and the stored count then stays.
    async getUnUsedCouponCount({ payload }: { payload: { type: number; status: enum_ticket_status } }, { call, put }) {
      // Has to start before the request, so that a count isn't stored for a driver who came during
      // the wait.
      const sameDriver = watchDriver()
      const answer = await call(getUserTicketNumApi, payload)
      // Compared with null because 0 is a valid count.
      if (!succeeded(answer) || answer.data == null) return undefined
      if (sameDriver()) put({ type: 'updateUnUsedCouponCount', payload: answer.data })
      return answer.data
    },
  },
})
