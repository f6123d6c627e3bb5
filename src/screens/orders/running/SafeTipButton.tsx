import { IconAlertTriangle } from '@tabler/icons-react'
import { Analytics } from '@/api/analytics'
import type { Id } from '@/api/records'
import { pages } from '@/constants/pages'
import { getState } from '@/models/storeFactory'
import { navigateTo } from '@/platform/navigation'
import styles from './cards.module.css'

/** What to do when something dangerous happens at the machine. */
export function SafeTipButton({ factoryId }: { factoryId: Id }) {
  function open() {
    Analytics.onEventObject('order_detail_safe_click', { userid: String(getState().userModel.userInfo.userId || 0) })
    navigateTo(pages.recovery.alarmLine({ factoryId }))
  }
  return (
    <button type="button" className={styles.safe} onClick={open}>
      <IconAlertTriangle stroke={1.8} aria-hidden />
      安全提示
    </button>
  )
}
