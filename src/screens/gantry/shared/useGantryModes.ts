import { listOf } from '@/api/answer'
import { getMicroUnusedTicketListApi } from '@/api/couponGroups'
import type { Id } from '@/api/records'
import { partnersOf } from '@/buying/partners'
import { enum_micro_pay } from '@/constants/payment'
import { useLoad } from '@/loading/useLoad'
import { useRetry } from '@/loading/useRetry'
import { useWashModes } from '@/machine/order/useWashModes'
import type { StationOfMachine } from '@/models/machineStation'
import { usePageShown } from '@/platform/page'
import { useReturn } from '@/platform/useReturn'
import { byPrice, OIL_PARTNER, withPartnerPrices } from './partnerPrices'

/** Null where the oil company has no prices of its own. */
async function readOilOffer(station: StationOfMachine, userId?: Id) {
  const partners = await partnersOf(station, userId)
  if (!partners.some(({ companyCode }) => companyCode === OIL_PARTNER)) return null
  const isCustomer = !!userId && partners.some(({ thirdPayType }) => thirdPayType === enum_micro_pay.TICKET_PAY_ZYHK)
  return { isCustomer, coupons: isCustomer ? await listOf(getMicroUnusedTicketListApi({ factoryId: station.id })) : [] }
}

interface GantryModesFor {
  station?: StationOfMachine
  userId?: Id
  plate?: string
}

/** While the oil company's offer can't be read, the last one known counts. */
export function useGantryModes({ station, ...driver }: GantryModesFor) {
  const modes = useWashModes({ ...driver, deviceNo: station?.factoryDevice.deviceNo })
  const offer = useLoad(station && `${station.id} ${driver.userId}`, () =>
    readOilOffer(station as StationOfMachine, driver.userId),
  )
  useRetry(offer.failed, offer.reload)
  // the driver may have linked an account there
  useReturn(usePageShown(), offer.reload)
  const isOfferKnown = offer.settled || offer.data !== undefined
  return {
    ...modes,
    data:
      modes.data && isOfferKnown
        ? byPrice(offer.data ? withPartnerPrices(modes.data, offer.data) : modes.data)
        : undefined,
    // once an answer has shown that no oil company is there, later ones aren't waited for
    settled: modes.settled && (offer.settled || offer.data === null),
    reload() {
      modes.reload()
      offer.reload()
    },
  }
}
