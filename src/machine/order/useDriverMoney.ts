/*
 * Gathers what a driver can pay with: the account at this service and the points held with the
 * partner. Each is loaded under its own key, which is undefined while the load doesn't apply, and
 * `settled` waits only for the loads that do.
 */
import { dataOf } from '@/api/answer'
import { getMemberCodeAndPoints } from '@/api/partnerPayments'
import type { Id } from '@/api/records'
import { settings } from '@/constants/settings'
import { useLoad } from '@/loading/useLoad'
import type { StationOfMachine } from '@/models/machineStation'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { inShortTime } from '@/utils/inTime'

interface MoneyFor {
  station?: StationOfMachine
  userId?: Id
  /** Drivers who come through a partner's code aren't offered the fuel company's points. */
  isFromPartner: boolean
}

export function useDriverMoney({ station, userId, isFromPartner }: MoneyFor) {
  const { phone } = useSelector(({ userModel }) => userModel.userInfo)
  const known = useSelector(({ userModel }) => userModel.userAccountInfo)
  const account = useLoad(userId || undefined, () =>
    getDispatch()({ type: 'userModel/getAccountByUserId', payload: { userId: userId as Id } }),
  )
  const asksPartner = !!station && !!userId && !!phone && phone !== settings.guestPhone && !isFromPartner
  // The answer depends on both the station and the phone, so both are in the key.
  const partner = useLoad(asksPartner ? `${station.id} ${phone}` : undefined, () =>
    inShortTime(
      dataOf(getMemberCodeAndPoints({ mobile: phone as string, factoryId: (station as StationOfMachine).id })),
    ),
  )
  // The amounts come from the store, and the load only tells that they were fetched for this user.
  // Until then the account reads 0 instead of whatever the store still holds.
  const owned = userId && account.data ? known : undefined
  return {
    phone,
    restAmount: owned?.restAmount ?? 0,
    realRestAmount: owned?.realRestAmount ?? 0,
    partnerPoints: partner.data,
    paysInPartnerPoints: !!partner.data?.pcitcUserId,
    settled: (!userId || account.settled) && (!asksPartner || partner.settled),
    reload() {
      account.reload()
      partner.reload()
    },
  }
}
