import { settings } from '@/constants/settings'
import { navigateToWeb, pageAddress } from '@/platform/navigation'

const terms = `${settings.webOrigin}/mycenter/agreement.html`

export const openAgreement = () => navigateToWeb(terms)
export const openPrivacyPolicy = () => navigateToWeb(pageAddress(terms, { isPrivacy: 1 }))
