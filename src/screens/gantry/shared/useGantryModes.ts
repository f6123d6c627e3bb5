import { listOf } from '@/api/answer'
import { getMicroUnusedTicketListApi } from '@/api/couponGroups'
import type { Id } from '@/api/records'
import { partnersOf } from '@/buying/partners'
import { enum_micro_pay } from '@/constants/payment'
import { useWashModes } from '@/machine/order/useWashModes'
import type { StationOfMachine } from '@/models/machineStation'
import type { WashMode } from '@/models/washMode'
import { usePageShown } from '@/platform/page'
import { useReturn } from '@/platform/useReturn'
import { byPrice, OIL_PARTNER, withPartnerPrices } from './partnerPrices'

async function arrange(sold: Promise<WashMode[]>, station: StationOfMachine, userId?: Id) {
  const asked = partnersOf(station, userId).catch(() => [])
  const modes = await sold
  const partners = await asked
  if (!partners.some(({ companyCode }) => companyCode === OIL_PARTNER)) return byPrice(modes)
  const isCustomer = !!userId && partners.some(({ thirdPayType }) => thirdPayType === enum_micro_pay.TICKET_PAY_ZYHK)
  const coupons = isCustomer ? await listOf(getMicroUnusedTicketListApi({ factoryId: station.id })).catch(() => []) : []
  return byPrice(withPartnerPrices(modes, { isCustomer, coupons }))
}

interface GantryModesFor {
  station?: StationOfMachine
  userId?: Id
  plate?: string
}

export function useGantryModes({ station, ...driver }: GantryModesFor) {
  const modes = useWashModes({
    ...driver,
    deviceNo: station?.factoryDevice.deviceNo,
    arrange: sold => arrange(sold, station as StationOfMachine, driver.userId),
  })
  // the driver may have linked an account at the partner, which has its own prices
  useReturn(usePageShown(), modes.reload)
  return modes
}
