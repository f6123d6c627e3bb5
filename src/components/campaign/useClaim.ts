/*
 * Turns a tap on a campaign into a login, a followed link or a claimed coupon package. The
 * returned handler checks these cases in that order, and a claim ends in a retry dialog, a success
 * toast with the link, or the service's message. One ref, shared by taps and retries, keeps a
 * second claim from starting while one runs.
 */
import { useRef } from 'react'
import type { Campaign } from '@/api/activities'
import { failureText, messageOf, succeeded } from '@/api/answer'
import { getWashTicket2 } from '@/api/coupons'
import { LOGIN_TYPE } from '@/constants/app'
import { pages } from '@/constants/pages'
import { getState } from '@/models/storeFactory'
import { showLoading, showModal, showToast } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import { openBanner } from '../list/openBanner'

const SOURCE = 4903
const OFFLINE = '网络异常'

export function useClaim(
  campaign: Campaign | undefined,
  close: () => void,
  report: (action: string, more?: object) => void,
) {
  const claiming = useRef(false)

  const follow = () => campaign && openBanner(campaign)

  async function claim(packageCode: string) {
    const endLoading = showLoading()
    const asked = getWashTicket2({ packageCode, sourceId: SOURCE, reason: '弹窗领取' })
    // A failed request becomes a string here, so the type of `answer` tells it from a reply of the
    // service.
    const answer = await asked.catch((failure: unknown) => failureText(failure, '领取结果未知'))
    endLoading()
    close()
    if (typeof answer === 'string') {
      showModal({
        title: OFFLINE,
        content: answer,
        cancelText: '关闭',
        confirmText: '重试',
        // The dialog isn't awaited, so `claiming` is free again by the time the driver can tap
        // retry.
        success: ({ confirm }) => confirm && claimOnce(packageCode),
      })
      report('receiveFail', { reason: OFFLINE })
    } else if (succeeded(answer) && answer.data) {
      showToast('领取成功！')
      report('receiveSuccess')
      follow()
    } else {
      showToast(messageOf(answer))
      report('receiveFail', { reason: JSON.stringify(messageOf(answer)) })
    }
  }

  async function claimOnce(packageCode: string) {
    if (claiming.current) return
    claiming.current = true
    await claim(packageCode)
    claiming.current = false
  }

  return async () => {
    if (!getState().userModel.userInfo.userId) {
      // Closing without a reason while logged out marks the popup for reopening.
      close()
      return navigateTo(pages.login({ loginType: LOGIN_TYPE.LOGIN_SEND_COUPON_MODEL }))
    }
    if (claiming.current) return
    report('click')
    // A campaign without a package has nothing to claim and just opens its link.
    if (!campaign?.ticketPackageCode) {
      close()
      return follow()
    }
    await claimOnce(campaign.ticketPackageCode)
  }
}
