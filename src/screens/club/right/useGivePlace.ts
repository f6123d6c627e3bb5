/*
 * Builds the chat card with which a driver gives a place away: it fetches a share token for the
 * place and puts it, together with the driver's phone number, into the card's path.
 */
import { recordOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { fetchShareTokenApi } from '@/api/rights'
import { asset } from '@/constants/files'
import { pages } from '@/constants/pages'
import { getState } from '@/models/storeFactory'
import { useShareCard } from '@/models/useShareCard'
import { showLoading } from '@/platform/dialogs'

/** The place goes to the first friend who opens the card in the chat. */
export const useGivePlace = () =>
  useShareCard(async (userEquitiesId: Id) => {
    const endLoading = showLoading()
    // The loading sign ends whether the token arrives or not. A failure still rejects afterwards,
    // so no card is built without a token.
    const rightToken = await recordOf(fetchShareTokenApi({ userEquitiesId })).finally(endLoading)
    return {
      title: '好友赠送全年每日\u00a00\u00a0元自助洗权益',
      path: pages.main({ rightToken, invitePhone: getState().userModel.userInfo.phone }),
      thumbImageUrl: asset('/carwash/v4/goods/rightBindShare.png'),
    }
  })
