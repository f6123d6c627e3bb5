/*
 * Loads a member's points and the rule for their worth, and returns them as `paid`, ready for
 * priceOrder. The load depends on the user id, while the number of points is read from the store.
 * Whether points are used is state of this hook.
 */
import { useState } from 'react'
import { recordOf } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import { getPointPayBaseApi } from '@/api/member'
import type { Id } from '@/api/records'
import { StationTakes } from '@/constants/station'
import { useLoad } from '@/loading/useLoad'
import { useRetry } from '@/loading/useRetry'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import type { PaidInPoints } from './orderPrices'

export function useOrderPoints(station?: MachineStation, userId?: Id, preset = true) {
  const supported = !!station?.factoryDeviceTradeConfigs.some(({ type }) => type === StationTakes.points)
  const {
    data: pointRule,
    settled,
    failed,
    reload,
  } = useLoad(userId || undefined, async () => {
    // Not awaited here, so that the request for the rule runs at the same time. The result only
    // shows that the member is known; the points come from the selector below.
    const member = getDispatch()({ type: 'vipModel/getUserVipInfo' })
    const [known, rule] = await Promise.all([member, recordOf(getPointPayBaseApi())])
    // Without the member the load counts as failed even if the rule arrived, which leads to the
    // retry below.
    if (!known) throw new Error('no points')
    return rule
  })
  useRetry(failed, reload)
  const owned = useSelector(({ vipModel }) => vipModel.userVipInfo.currentPoint ?? 0)
  const [chosen, use] = useState<boolean>()
  // An explicit false of the driver stays. Until they choose, a changed preset still takes effect.
  const used = chosen ?? preset
  // The empty object leaves priceOrder without a rule, so it spends no points.
  const paid: PaidInPoints = supported && userId ? { usePoint: used, pointRule, points: owned } : {}
  // Where the station takes no points, the hook reports settled and not failed, whatever the load
  // does.
  return {
    supported,
    settled: !supported || settled,
    failed: supported && failed,
    owned,
    used,
    use,
    reload,
    paid,
  }
}

export type OrderPoints = ReturnType<typeof useOrderPoints>
