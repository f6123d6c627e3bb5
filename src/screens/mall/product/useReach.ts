/*
 * Works out where a product can be used, seen from the driver's position. Position and distance
 * limit feed one list of stations, from which the entries, their spread and the distance warning
 * are derived. Rights and coupon packages ask different services but end up in the same shape. It
 * also reports to analytics what the driver got to see.
 */
import { useEffect } from 'react'
import { Analytics } from '@/api/analytics'
import { dataOf, listOf } from '@/api/answer'
import { getProductPackageMicro, type IPointProduct, type Usable } from '@/api/mall'
import { getEquitiesDetail, getEquitySite } from '@/api/rights'
import { microGetSysParamsAPI } from '@/api/system'
import { rightOf } from '@/components/rights/rightMap'
import { enum_product_type } from '@/constants/mall'
import { useLoad } from '@/loading/useLoad'
import { nearestOf, spreadOf, withinReach } from './reach'
import { usePosition } from './usePosition'

const LIMIT = 'TICKET_NEAREST_USABLE_FACTORY_DISTANCE'
/**
 * Also applies while the limit is loading or if it couldn't be loaded.
 */
const USUAL_LIMIT = 100_000
/** The number that analytics expects for an unknown position. */
const NO_POSITION = 99
const LASTING = 3000

const report = (event: string, additional: number) => Analytics.onEventObject(event, { additional })

export function useReach(product: IPointProduct | undefined, userId: number | string | undefined) {
  const { position, isSettled, ask } = usePosition()
  const isRight = product?.productType === enum_product_type.equity
  const code = product?.productCode ?? ''
  const place = position && { lng: position.longitude, lat: position.latitude }

  const limit = useLoad('limit', () => dataOf(microGetSysParamsAPI({ code: LIMIT })))
  // Waits until the position is settled, found or not. The place is part of the key, so a position
  // that comes later loads the list again.
  const list = useLoad(product && isSettled ? JSON.stringify([code, place]) : undefined, async () => {
    const coupons = isRight ? [] : await listOf(getProductPackageMicro({ ticketPackageCode: code, ...place }))
    const found: Usable[] = isRight ? await listOf(getEquitySite({ equitiesId: code, ...place })) : coupons
    return { found, coupons }
  })
  // A missing right or list counts as no stations; the count stays undefined for products that
  // aren't rights.
  const stations = useLoad(isRight && userId ? `${userId} ${code}` : undefined, async () => {
    const right = await dataOf(getEquitiesDetail({ equitiesId: rightOf(code) }))
    return right?.availableFactoryIds ?? []
  })

  // the service sends 0 for "no limit"
  const farthest = (limit.data ?? USUAL_LIMIT) || Number.POSITIVE_INFINITY
  const entries = withinReach(list.data?.found ?? [], farthest)
  const spread = spreadOf(entries)
  // Taken from the unfiltered list, because withinReach drops the very stations that farAway is
  // about. With a limit of 100000, a nearest station at 120000 metres gives farAway 120000, one at
  // 80000 gives undefined.
  const nearest = nearestOf(list.data?.found ?? [])

  const state = !list.data ? undefined : position ? spread : NO_POSITION
  // Reports a view only after the same state has lasted three seconds; a change or leaving the
  // page cancels the timer.
  useEffect(() => {
    if (state === undefined) return
    const timer = setTimeout(report, LASTING, 'coupon_buy_detail_to_bottom_pv', state)
    return () => clearTimeout(timer)
  }, [state])

  return {
    isRight,
    isLocated: !!position,
    list,
    entries,
    coupons: withinReach(list.data?.coupons ?? [], farthest),
    spread,
    stationCount: stations.data?.length,
    /** Metres to the nearest station; only given if that is too far away. */
    farAway: position && nearest !== undefined && nearest > farthest ? nearest : undefined,
    locate() {
      report('coupon_buy_detail_to_bottom', NO_POSITION)
      ask()
    },
    reportLook: () => report('coupon_buy_detail_to_bottom', position ? spread : NO_POSITION),
  }
}

export type Reach = ReturnType<typeof useReach>
