import { useRef } from 'react'
import { dataOf, failureText } from '@/api/answer'
import type { Id } from '@/api/records'
import { fetchShareTokenApi } from '@/api/rights'
import { asset } from '@/constants/files'
import { pages } from '@/constants/pages'
import { shareWeChatMiniProgram } from '@/models/shareCard'
import { getState } from '@/models/storeFactory'
import { showLoading, showToast } from '@/platform/dialogs'

const TITLE = '好友赠送全年每日\u00a00\u00a0元自助洗权益'

/** Puts a free place of a right into a chat; whoever opens it first has it. */
export function useGivePlace() {
  const giving = useRef(false)
  return async (userEquitiesId: Id) => {
    if (giving.current) return
    giving.current = true
    const endLoading = showLoading()
    try {
      const rightToken = await dataOf(fetchShareTokenApi({ userEquitiesId })).finally(endLoading)
      if (!rightToken) throw new Error('no token')
      await shareWeChatMiniProgram({
        title: TITLE,
        path: pages.main({ rightToken, invitePhone: getState().userModel.userInfo.phone }),
        thumbImageUrl: asset('/carwash/v4/goods/rightBindShare.png'),
      })
    } catch (failure) {
      showToast(failureText(failure))
    }
    giving.current = false
  }
}
