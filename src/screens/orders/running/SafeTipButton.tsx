import { IconAlertTriangle } from '@tabler/icons-react'
import { Analytics } from '@/api/analytics'
import type { Id } from '@/api/records'
import { getState } from '@/models/storeFactory'
import { navigateTo, pageAddress } from '@/platform/navigation'
import styles from './cards.module.css'

/** What to do when something dangerous happens at the machine. */
export function SafeTipButton({ factoryId }: { factoryId: Id }) {
  function open() {
    Analytics.onEventObject('order_detail_safe_click', { userid: String(getState().userModel.userInfo.userId || 0) })
    navigateTo(pageAddress('/subPackageReset/pages/safe/zone1', { factoryId }))
  }
  return (
    <button type="button" className={styles.safe} onClick={open}>
      <IconAlertTriangle stroke={1.8} aria-hidden />
      安全提示
    </button>
  )
}
