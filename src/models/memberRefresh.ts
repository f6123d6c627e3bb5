/*
 * Each function dispatches one action that asks for member data again.
 */
import { enum_ticket_status } from '@/constants/products'
import { getDispatch } from './storeFactory'

export const updateUserVipModels = () => void getDispatch()({ type: 'vipModel/getUserVipInfo' })

export const updateVipListModels = () => void getDispatch()({ type: 'vipModel/getVipInfoList' })

/**
 * Unlike the two above, this returns what the dispatch gives, so a caller can wait for it.
 */
export const updateCouponCountModel = () =>
  getDispatch()({ type: 'couponModel/getUnUsedCouponCount', payload: { type: 1, status: enum_ticket_status.unused } })
