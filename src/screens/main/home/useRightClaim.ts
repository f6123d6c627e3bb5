/*
 * Offers a member right named by a token in the page's address and claims it for the driver. The
 * token alone decides whether the dialog shows, so closing means taking it out of the address.
 */
import { useRef, useState } from 'react'
import { dataOf, failureText, wasRefused } from '@/api/answer'
import { fetchClaimRgihtApi } from '@/api/rights'
import { pages } from '@/constants/pages'
import { enum_tab_type } from '@/constants/tabs'
import { gotoHomePage } from '@/models/homePage'
import { withDriver } from '@/models/withDriver'
import { showModal, showToast } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import { usePage, usePageParams, useWhenOnTop } from '@/platform/page'
import { changeQuery, getCurrentPages } from '@/platform/pageStack'

export function useRightClaim() {
  // `others` holds the remaining parameters, which `close` writes back.
  const { rightToken: token = '', invitePhone, ...others } = usePageParams()
  const page = usePage()?.key
  const [busy, setBusy] = useState(false)
  const whenOnTop = useWhenOnTop()
  // after a lost answer, a right that is already taken may belong to this driver
  const wasAnswerLost = useRef(false)

  /** The right also has to leave the page's address: a reload would offer it again. */
  function close() {
    // The page is found by its key, because another page may lie above it by now.
    const main = getCurrentPages().find(({ key }) => key === page)
    if (main) changeQuery(main, others)
  }

  function sayItMayBeTheirs() {
    close()
    showModal({
      content: '网络不稳定，没有收到领取结果。权益可能已经在您的账户里，请到“我的”查看。',
      confirmText: '去查看',
      success: ({ confirm }) => confirm && gotoHomePage(enum_tab_type.mine),
    })
  }

  async function claim() {
    setBusy(true)
    try {
      const rightId = await dataOf(fetchClaimRgihtApi({ token }))
      if (!rightId) throw new Error('no right')
      // The token goes before the next page opens, so the dialog isn't there on the way back.
      close()
      whenOnTop(() => navigateTo(pages.club.right({ rightId })))
    } catch (reason) {
      if (wasAnswerLost.current && wasRefused(reason)) sayItMayBeTheirs()
      else showToast(failureText(reason))
      // Set after the check above, so it speaks of earlier attempts only. If the first answer is
      // lost and the second try is refused, the dialog appears; a refusal at the first try gives
      // just a toast.
      wasAnswerLost.current ||= !wasRefused(reason)
    }
    setBusy(false)
  }
  return { show: !!token, invitePhone, busy, onClaim: () => withDriver(claim), onClose: close }
}
