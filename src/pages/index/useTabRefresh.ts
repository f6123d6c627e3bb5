/*
 * Picks the store refreshes that belong to the current tab and runs them after paint, again
 * whenever the tab or the user changes. Failures are swallowed, since these are background
 * updates.
 */
import { useEffect } from 'react'
import { enum_tab_type } from '@/constants/tabs'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { afterPaint } from '@/platform/timing'

const unusedCoupons = { type: 1, status: 0 }

/** Brings member and coupons up to date for the tab that has become current; 我的 does so itself. */
export function useTabRefresh(tab: number) {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  useEffect(() => {
    const dispatch = getDispatch()
    const refreshLevels = () => dispatch({ type: 'vipModel/getVipInfoList' })
    const refreshMember = () => dispatch({ type: 'vipModel/getUserVipInfo' })
    const refreshCoupons = () => dispatch({ type: 'couponModel/getUnUsedCouponCount', payload: unusedCoupons })
    // These run for guests too, the ones in `user` only with a user id. On the vip tab a guest
    // refreshes the levels, a signed-in driver the levels and the member.
    const anybody: Record<number, (() => Promise<unknown>)[]> = { [enum_tab_type.vip]: [refreshLevels] }
    const user: Record<number, (() => Promise<unknown>)[]> = {
      [enum_tab_type.main]: [refreshMember, refreshCoupons, refreshLevels],
      [enum_tab_type.vip]: [refreshMember],
    }
    // What afterPaint returns serves as the effect's cleanup, so React calls it before the effect
    // runs for another tab or user.
    return afterPaint(() => {
      for (const refresh of [...(anybody[tab] ?? []), ...((userId && user[tab]) || [])])
        refresh().catch(() => undefined)
    })
  }, [tab, userId])
}
