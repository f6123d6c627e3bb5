/*
 * Builds the addresses of the bay pages, which share one package path, and hands the ids over as
 * page parameters. The two washing pages need both station and order, while the order's own pages
 * need just the order.
 */
import type { Id } from '@/api/records'
import { pageAddress } from '@/platform/navigation'

const PACKAGE = '/subPackageKestro/pages'

/** Where each page of the bays is. */
export const bayPages = {
  confirm: (stationId: Id) => pageAddress(`${PACKAGE}/selfWashConfirm/selfWashConfirm`, { stationId }),
  service: (stationId: Id, orderId: Id) => pageAddress(`${PACKAGE}/selfWash/selfWash`, { stationId, orderId }),
  areaWash: (stationId: Id, orderId: Id) => pageAddress(`${PACKAGE}/selfWashPart/selfWashPart`, { stationId, orderId }),
  order: (orderId: Id) => pageAddress(`${PACKAGE}/kestroOrderDetail/kestroOrderDetail`, { orderId }),
  rating: (orderId: Id) => pageAddress(`${PACKAGE}/kestroOrderComment/kestroOrderComment`, { orderId }),
}
