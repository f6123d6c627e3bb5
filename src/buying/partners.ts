import { listOf } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import { getThirdCompanyFactoryApi } from '@/api/partnerUsers'
import type { Id } from '@/api/records'
import { navigateToWeb } from '@/platform/navigation'
import { inShortTime } from '@/utils/inTime'
import { pageAddress } from '@/utils/query'

/** Kind of support that needs the driver's account at the partner. */
const BY_ACCOUNT = '3'

/** The partner companies of a station, with the driver's accounts there. */
export const partnersOf = ({ id }: Pick<MachineStation, 'id'>, userId?: Id) =>
  inShortTime(listOf(getThirdCompanyFactoryApi({ factoryId: id, userId: userId || undefined })))

/**
 * Opens a partner's page if the driver hasn't linked an account there yet, but not if the driver has left the order.
 * Returns whether a page has opened: then the coupons are only complete when the driver comes back.
 */
export async function linkPartnerAccount(station: MachineStation, userId: Id | undefined, isAway: () => boolean) {
  if (!userId) return false
  const partners = await partnersOf(station, userId).catch(() => [])
  const unlinked = partners.findLast(
    ({ thirdUserId, redirectUrl, supportType }) => !thirdUserId && redirectUrl && supportType?.includes(BY_ACCOUNT),
  )
  if (!unlinked?.redirectUrl || isAway()) return false
  navigateToWeb(pageAddress(unlinked.redirectUrl, { machine_no: station.factoryDevice?.deviceNo ?? '' }))
  return true
}
