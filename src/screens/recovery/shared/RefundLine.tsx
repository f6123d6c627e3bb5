/*
 * Tells the user where the fee of a wash went: back by the way it was paid, or to the account,
 * with a button to the fund record.
 */
import { settings } from '@/constants/settings'
import { navigateToWeb } from '@/platform/navigation'
import styles from './result.module.css'

const openRecord = () => navigateToWeb(`${settings.webOrigin}/mycenter/recharge/fund-record.html`)

export function RefundLine({ refundWay }: { refundWay?: string }) {
  if (refundWay === '2') return <p>感谢您的操作。本次费用已原路退回。</p>
  // Any other value, undefined included, shows nothing, so no refund is claimed that isn't known.
  if (refundWay !== '1') return null
  return (
    <p>
      本次费用已退回
      <button type="button" className={styles.link} onClick={openRecord}>
        您的Vandrel账户
      </button>
      。
    </p>
  )
}
