import { useRef } from 'react'
import { failureText, recordOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { fetchShareTokenApi } from '@/api/rights'
import { asset } from '@/constants/files'
import { pages } from '@/constants/pages'
import { shareWeChatMiniProgram } from '@/models/shareCard'
import { getState } from '@/models/storeFactory'
import { showLoading, showToast } from '@/platform/dialogs'
import { useIsOnTop } from '@/platform/page'

const TITLE = '好友赠送全年每日\u00a00\u00a0元自助洗权益'

/** Puts a free place of a right into a chat; whoever opens it first has it. */
export function useGivePlace() {
  const asking = useRef(false)
  const isOnTop = useIsOnTop()
  return async (userEquitiesId: Id) => {
    if (asking.current) return
    asking.current = true
    const endLoading = showLoading()
    const rightToken = await recordOf(fetchShareTokenApi({ userEquitiesId })).catch(
      failure => void showToast(failureText(failure)),
    )
    asking.current = false
    endLoading()
    if (!rightToken || !isOnTop()) return
    shareWeChatMiniProgram({
      title: TITLE,
      path: pages.main({ rightToken, invitePhone: getState().userModel.userInfo.phone }),
      thumbImageUrl: asset('/carwash/v4/goods/rightBindShare.png'),
    })
  }
}
