/*
 * Keeps the coupon packages by code, and beside them one running list of their coupons, whose
 * positions serve as template ids. The detail route answers with a package's coupons, each with
 * its id and the nearest usable station. Other code adds packages and finds coupons again by
 * template id or package code.
 */
import type { Context, Hono } from 'hono'
import type { SentNearestStation, SentPackageCoupon } from '../../src/api/mall'
import { getFlatternDistance } from '../../src/utils/gps'
import { type Ticket, takesCoupon } from '../coupons/ticket'
import { answer } from '../service/envelope'
import type { Station } from '../stations/stations'

/**
 * The fourth coupon added, at position 3, gets the id 9003, and templateOf subtracts the same
 * number to find it.
 */
const FIRST_TEMPLATE = 9000

export function addPackages(app: Hono, stations: Station[]) {
  const packages = new Map<string, Ticket[]>()
  const templates: Ticket[] = []

  /** Without the phone's position, simply the first station. */
  function nearest(context: Context, coupon: Ticket): SentNearestStation | null {
    const { lat, lng } = context.req.query()
    const open = stations.filter(station => station.workStatus === 0 && takesCoupon(station, coupon))
    const metres = (station: Station) =>
      lat && lng ? Math.round(getFlatternDistance(lat, lng, station.lat, station.lng)) : 0
    // Without a position the distances are all 0, and the stable sort then keeps the order of the
    // list.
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
      coupons?.map(
        (coupon): SentPackageCoupon => ({
          ...coupon,
          templateId: FIRST_TEMPLATE + templates.indexOf(coupon),
          nearestUsableFactory: nearest(context, coupon),
        }),
      ) ?? null,
    )
  })

  return {
    add(code: string, coupons: Ticket[]) {
      packages.set(code, coupons)
      // These must be the same objects as in the map: indexOf compares by identity, and a copy
      // would give -1 and so the id 8999.
      templates.push(...coupons)
    },
    /** The app names a template by its package as long as it doesn't know the template's own id. */
    templateOf: (id = '') => templates[Number(id) - FIRST_TEMPLATE] ?? packages.get(id)?.[0],
    endOf: (code: string) => packages.get(code)?.[0]?.invalidTime ?? '',
  }
}

export type Packages = ReturnType<typeof addPackages>
