/*
 * Opens the agreement on the web; the privacy policy is that same page with `isPrivacy=1` added.
 */
import { settings } from '@/constants/settings'
import { navigateToWeb } from '@/platform/navigation'
import { pageAddress } from '@/utils/query'

const terms = `${settings.webOrigin}/mycenter/agreement.html`

export const openAgreement = () => navigateToWeb(terms)
export const openPrivacyPolicy = () => navigateToWeb(pageAddress(terms, { isPrivacy: 1 }))
