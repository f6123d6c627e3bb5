/*
 * Offers the claim dialog when the page parameters carry a right token, and claims the right
 * through withDriver. Success closes the dialog and leads to the right's detail page.
 */
import { useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { fetchClaimRgihtApi } from '@/api/rights'
import { withDriver } from '@/models/withDriver'
import { showToast } from '@/platform/dialogs'
import { navigateTo, pageAddress } from '@/platform/navigation'
import { usePageParams, useWhenOnTop } from '@/platform/page'

/** A right that a friend has shared by a link to the main page. */
export function useRightClaim() {
  const { rightToken: token, invitePhone } = usePageParams()
  // The token counts on the first render only, so a closed dialog stays closed while this state
  // lives.
  const [isShow, show] = useState(!!token)
  const [busy, setBusy] = useState(false)
  const whenOnTop = useWhenOnTop()

  async function claim() {
    setBusy(true)
    try {
      const rightId = await dataOf(fetchClaimRgihtApi({ token }))
      // An answer without an id takes the same way as a failed request: a toast, with the dialog
      // left open for another try.
      if (!rightId) throw new Error('no right')
      show(false)
      whenOnTop(() => navigateTo(pageAddress('/subPackageMycenter/pages/rightDetail/index', { rightId })))
    } catch (reason) {
      showToast(failureText(reason))
    }
    setBusy(false)
  }
  return { isShow, invitePhone, busy, onClaim: () => withDriver(claim), onClose: () => show(false) }
}
