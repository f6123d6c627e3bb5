import { useEffect } from 'react'
import { enum_tab_type } from '@/constants/tabs'
import { updateCouponCountModel, updateUserVipModels, updateVipListModels } from '@/models/memberRefresh'
import { useSelector } from '@/models/useSelector'
import { afterPaint } from '@/platform/timing'

const forAnybody: Record<number, (() => unknown)[] | undefined> = {
  [enum_tab_type.vip]: [updateVipListModels],
}
const forDrivers: typeof forAnybody = {
  [enum_tab_type.main]: [updateUserVipModels, updateCouponCountModel, updateVipListModels],
}

/** The tab 我的 and the club's member data are left out: they are read where they are shown. */
export function useTabRefresh(tab: number) {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  useEffect(
    () =>
      afterPaint(() => {
        for (const refresh of [...(forAnybody[tab] ?? []), ...((userId && forDrivers[tab]) || [])]) refresh()
      }),
    [tab, userId],
  )
}
