/*
 * Draws the safety button of the order page. A tap is reported and then opens the alarm line page,
 * which needs the factoryId to hand it on to the alarm page.
 */
import { IconAlertTriangle } from '@tabler/icons-react'
import type { Id } from '@/api/records'
import { pages } from '@/constants/pages'
import { reportEvent } from '@/models/reportEvent'
import { navigateTo } from '@/platform/navigation'
import styles from './cards.module.css'

export function SafeTipButton({ factoryId }: { factoryId: Id }) {
  function open() {
    reportEvent('order_detail_safe_click')
    navigateTo(pages.recovery.alarmLine({ factoryId }))
  }
  return (
    <button type="button" className={styles.safe} onClick={open}>
      <IconAlertTriangle stroke={1.8} aria-hidden />
      安全提示
    </button>
  )
}
