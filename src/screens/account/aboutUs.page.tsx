/*
 * Shows the logo, the app's version and a list of rows that open the licence, the user agreement,
 * the privacy policy and the company's website.
 */
import { openAgreement, openPrivacyPolicy } from '@/components/agreement/openTerms'
import { ListRow } from '@/components/parts/ListRow'
import { asset } from '@/constants/files'
import { pages } from '@/constants/pages'
import { settings } from '@/constants/settings'
import { appVersion } from '@/platform/device'
import { navigateTo, navigateToWeb } from '@/platform/navigation'
import styles from './legal.module.css'

const logo = asset('/static-web-new/common/logo/vdl_logo.png')

/**
 * Label and action of each row, in the order shown. Labels are also the React keys, so two rows
 * can't share one.
 */
const rows: [label: string, open: () => void][] = [
  ['营业执照', () => navigateTo(pages.account.license())],
  ['用户服务协议', openAgreement],
  ['隐私政策', openPrivacyPolicy],
  ['了解我们', () => navigateToWeb(`${settings.companyOrigin}/index.html`)],
]

export default function AboutPage() {
  return (
    <>
      <div className={styles.version}>
        <img src={logo} alt="Vandrel" />
        版本号 {appVersion}
      </div>
      {rows.map(([label, open]) => (
        <ListRow key={label} label={label} onClick={open} />
      ))}
    </>
  )
}
