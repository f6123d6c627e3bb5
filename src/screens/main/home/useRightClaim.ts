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

/** A right that a friend has shared by a link to the main page. */
export function useRightClaim() {
  const { rightToken: token = '', invitePhone, ...others } = usePageParams()
  const page = usePage()?.key
  const [busy, setBusy] = useState(false)
  const whenOnTop = useWhenOnTop()
  // from then on a right that somebody has taken may be this driver's
  const wasAnswerLost = useRef(false)

  /** The address forgets the right, too: whoever loads the page anew has seen it. */
  function close() {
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
      close()
      whenOnTop(() => navigateTo(pages.club.right({ rightId })))
    } catch (reason) {
      if (wasAnswerLost.current && wasRefused(reason)) sayItMayBeTheirs()
      else showToast(failureText(reason))
      wasAnswerLost.current ||= !wasRefused(reason)
    }
    setBusy(false)
  }
  return { show: !!token, invitePhone, busy, onClaim: () => withDriver(claim), onClose: close }
}
