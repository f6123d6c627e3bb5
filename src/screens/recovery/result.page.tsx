/*
 * Tells how the recovery ended, either stopped by the driver or finished, and offers the next
 * step. The page parameters decide which of the two it is, and that choice runs through the texts,
 * the icon, the reported events and the button. After a stop the button leads back to the
 * checklist; after success it opens the scanner, if the order allows it.
 */
import { IconCheck, IconExclamationMark } from '@tabler/icons-react'
import { useEffect } from 'react'
import { Analytics } from '@/api/analytics'
import { dataOf } from '@/api/answer'
import { isCanScanVDL } from '@/api/machines'
import { Button } from '@/components/parts/Button'
import { pages } from '@/constants/pages'
import { enum_tab_type } from '@/constants/tabs'
import { useLoad } from '@/loading/useLoad'
import { knownHotLine } from '@/models/contact'
import { gotoHomePage } from '@/models/homePage'
import { backTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { scan } from '@/platform/scan'
import { HotLine } from './shared/HotLine'
import { RefundLine } from './shared/RefundLine'
import styles from './shared/result.module.css'

export default function ResetSpecialSuccessPage() {
  const { resultType, refundWay, hotLine, orderId = '', factoryId: deviceNo } = usePageParams()
  // Only the text '0' means stopped. The sendHome page passes no result type when the machine is
  // home, so a missing value counts as success.
  const isStopped = resultType === '0'
  // The key is undefined after a stop or without an order, because there is then nothing to ask
  // the service about.
  const mayScan = useLoad((!isStopped && orderId) || undefined, () => dataOf(isCanScanVDL({ orderId })))
  // The scan button is hidden only when the service has clearly said no. While the answer is
  // awaited, or after it failed, the driver can still scan: settled, not failed and `false` hides
  // it, but a failed request shows it.
  const offersScan = !mayScan.settled || mayScan.failed || !!mayScan.data
  const kind = isStopped ? 'fail' : 'success'
  useEffect(() => Analytics.onEventObject(`reset_${kind}_page_pv`), [kind])

  function goOn() {
    Analytics.onEventObject(`reset_${kind}_page_scan`)
    // Needs the machine number, which the sendHome page passes on after a stop but not after
    // success.
    if (isStopped) backTo(pages.recovery.checklist({ deviceNo, orderId }))
    else scan()
  }
  return (
    <div className={styles.page}>
      <span className={`${styles.badge} ${isStopped ? styles.stopped : ''}`}>
        {isStopped ? <IconExclamationMark aria-hidden /> : <IconCheck aria-hidden />}
      </span>
      <h2>{isStopped ? '复位已停止' : '洗车机已恢复'}</h2>
      <RefundLine refundWay={refundWay} />
      {!isStopped && <p>如需继续洗车，请重新扫码。</p>}
      {(isStopped || offersScan) && <Button onClick={goOn}>{isStopped ? '重新复位' : '重新扫码洗车'}</Button>}
      <HotLine number={knownHotLine(hotLine)} reason={isStopped ? undefined : '重新扫码付款开始洗车，如有问题'} />
      <footer>
        <Button look="quiet" onClick={() => gotoHomePage(enum_tab_type.main)}>
          返回首页
        </Button>
      </footer>
    </div>
  )
}
