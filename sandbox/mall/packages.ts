import type { Context, Hono } from 'hono'
import type { SentNearestStation, SentPackageCoupon } from '../../src/api/mall'
import { getFlatternDistance } from '../../src/utils/gps'
import type { Ticket } from '../coupons/ticket'
import { answer } from '../service/envelope'
import type { Station } from '../stations/stations'

const ONE_STATION = 13

export function addPackages(app: Hono, stations: Station[]) {
  const packages = new Map<string, Ticket[]>()

  /** Without the phone's position, simply the first station. */
  function nearest(context: Context, isTaken: (station: Station) => boolean): SentNearestStation | null {
    const { lat, lng } = context.req.query()
    const open = stations.filter(station => station.workStatus === 0 && isTaken(station))
    const metres = (station: Station) =>
      lat && lng ? Math.round(getFlatternDistance(lat, lng, station.lat, station.lng)) : 0
    const [first] = open.toSorted((one, other) => metres(one) - metres(other))
    if (!first) return null
    const { id, name, address } = first
    // this service sends distances as text
    return { id, name, address, distance: String(metres(first)) }
  }

  app.get('/ticket/ticketPackage/detailByPoint', context => {
    const coupons = packages.get(context.req.query('ticketPackageCode') ?? '')
    return answer(
      context,
      coupons?.map((coupon, index): SentPackageCoupon => {
        const isTaken = ({ name }: Station) => coupon.screenType !== ONE_STATION || coupon.factoryName === name
        return { ...coupon, templateId: 9000 + index, nearestUsableFactory: nearest(context, isTaken) }
      }) ?? null,
    )
  })

  return {
    add: (code: string, coupons: Ticket[]) => void packages.set(code, coupons),
    endOf: (code: string) => packages.get(code)?.[0]?.invalidTime ?? '',
  }
}

export type Packages = ReturnType<typeof addPackages>
