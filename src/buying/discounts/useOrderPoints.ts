import { useState } from 'react'
import type { MachineStation } from '@/api/machineInfo'
import type { Id } from '@/api/records'
import { StationTakes } from '@/constants/station'
import { useLoad } from '@/loading/useLoad'
import { getDispatch, getState } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { inShortTime } from '@/utils/inTime'
import type { PaidInPoints } from './orderPrices'

/** The points that pay a part of an order, unless the driver wants to keep them; `preset` holds until the driver chooses. */
export function useOrderPoints(station?: MachineStation, userId?: Id, preset = true) {
  const supported = !!station?.factoryDeviceTradeConfigs.some(({ type }) => type === StationTakes.points)
  const {
    data: pointRule,
    settled,
    failed,
    reload,
  } = useLoad((supported && userId) || undefined, async () => {
    const dispatch = getDispatch()
    const member = dispatch({ type: 'vipModel/getUserVipInfo' })
    const rule = dispatch({ type: 'autowashModel/getPointPayBase' })
    const [known] = await inShortTime(Promise.all([member, rule]))
    const { pointPayBase } = getState().autowashModel
    if (!known || !pointPayBase) throw new Error('no points')
    return pointPayBase
  })
  const owned = useSelector(({ vipModel }) => vipModel.userVipInfo.currentPoint ?? 0)
  const [chosen, use] = useState<boolean>()
  const used = chosen ?? preset
  const paid: PaidInPoints = supported && userId ? { usePoint: used, pointRule, points: owned } : {}
  return {
    supported,
    /** What the member has is known; without an answer nothing is paid in points. */
    settled: !supported || settled,
    failed,
    owned,
    used,
    use,
    reload,
    /** For the price of the order. */
    paid,
  }
}

export type OrderPoints = ReturnType<typeof useOrderPoints>
