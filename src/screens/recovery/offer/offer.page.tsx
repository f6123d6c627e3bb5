/*
 * Tells the driver that the wash is paused and leads on to the checklist, where the recovery
 * begins. Nothing is sent to the machine from here: the button only reports the tap and hands the
 * machine and order numbers on.
 */
import { useEffect } from 'react'
import { Analytics } from '@/api/analytics'
import { Button } from '@/components/parts/Button'
import { pages } from '@/constants/pages'
import { hotLineNumber } from '@/models/contact'
import { navigateTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { GantryScene } from '../shared/GantryScene'
import { HotLine } from '../shared/HotLine'
import { NoMachine } from '../shared/NoMachine'
import styles from './offer.module.css'

export default function ResetTipPage() {
  const { deviceNo, orderId } = usePageParams()
  // The empty list makes this run once for each mount. It stands above the early return because
  // React needs the same hooks in every render, so a visit without a machine number is reported
  // too.
  useEffect(() => Analytics.onEventObject('reset_middle_page_pv', {}), [])

  function recover() {
    Analytics.onEventObject('reset_middle_page_reset', {})
    // An empty order number is turned into undefined, so the next page gets either a real number
    // or none.
    navigateTo(pages.recovery.checklist({ deviceNo, orderId: orderId || undefined }))
  }
  if (!deviceNo) return <NoMachine />
  return (
    <div className={styles.page}>
      <div className={styles.picture}>
        <GantryScene gantry="stopped" />
      </div>
      <h2>洗车已暂停</h2>
      <p>恢复洗车机至原位，即可继续洗车！</p>
      <Button onClick={recover}>去恢复</Button>
      <footer>
        <HotLine number={hotLineNumber()} reason="如有问题请联系客服" label="" />
      </footer>
    </div>
  )
}
