/*
 * Draws the confirmation of a payment and reports through close how it ended. It sends no request
 * itself: confirming runs the pay callback and hands on its outcome, while the other buttons close
 * with a fixed one. From confirmation until that outcome, the paying flag locks every button.
 */
import { useState } from 'react'
import type { SheetPayment } from '../orders/payments'
import styles from './paySheet.module.css'
import { Sheet } from './Sheet'
import sheet from './sheet.module.css'

export type PayOutcome = 'paid' | 'cancelled' | 'failed'

interface PaySheetProps {
  wallet: string
  payment: SheetPayment
  /**
   * Has to resolve even when the request fails: confirm has no catch, so a rejection would leave
   * the sheet locked.
   */
  pay: () => Promise<PayOutcome>
  close: (outcome: PayOutcome) => void
}

export function PaySheet({ wallet, payment, pay, close }: PaySheetProps) {
  const [paying, setPaying] = useState(false)
  const confirm = async () => {
    setPaying(true)
    close(await pay())
  }
  // While paying is true, the || stops before close, so going back cannot cancel a payment that is
  // under way.
  return (
    <Sheet app={wallet} note="模拟支付，不会扣款" onCancel={() => paying || close('cancelled')}>
      <div className={styles.amount}>
        <small>¥</small>
        {payment.amount.toFixed(2)}
      </div>
      <dl className={styles.lines}>
        {payment.title && (
          <div>
            <dt>付款内容</dt>
            <dd>{payment.title}</dd>
          </div>
        )}
        <div>
          <dt>订单号</dt>
          <dd>{payment.orderId}</dd>
        </div>
      </dl>
      <button type="button" className={sheet.main} disabled={paying} onClick={confirm}>
        {paying ? '支付中…' : '确认支付'}
      </button>
      <div className={sheet.others}>
        <button type="button" disabled={paying} onClick={() => close('cancelled')}>
          取消支付
        </button>
        <button type="button" disabled={paying} onClick={() => close('failed')}>
          让支付失败
        </button>
      </div>
    </Sheet>
  )
}
