/*
 * Builds the addresses of the refuelling pages, which share one sub-package folder, so callers
 * pass ids instead of spelling out paths and query names.
 */
import type { Id } from '@/api/records'
import { pageAddress } from '@/platform/navigation'

const folder = '/subPackageHalvo/pages'

export const refuelPages = {
  order: (stationId: Id) => pageAddress(`${folder}/hvOilProductSelect/oilProductSelect`, { stationId }),
  progress: (stationId: Id, orderId: Id) => pageAddress(`${folder}/hvRefuel/hvRefuel`, { orderId, stationId }),
  receipt: (orderId: Id) => pageAddress(`${folder}/hvOrderDetail/hvOrderDetail`, { orderId }),
  store: (storeId: Id) => pageAddress(`${folder}/hvStationDetail/hvStationDetail`, { storeId }),
}
