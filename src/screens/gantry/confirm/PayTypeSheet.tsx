/*
 * Asks how to pay and hands the answer to its owner. A tap in the list changes only the sheet's
 * own choice; the owner hears of it through onPay, once the pay button is pressed.
 */
import { useState } from 'react'
import { PayBar } from '@/buying/discounts/PayBar'
import { PayTypeList } from '@/buying/payment/PayTypeList'
import type { PayTypeOption } from '@/buying/payment/payOptions'
import { PopupContainer } from '@/components/controls/PopupContainer'
import { Price } from '@/components/parts/Price'
import { showToast } from '@/platform/dialogs'
import styles from './confirm.module.css'

interface PayTypeSheetProps {
  options: PayTypeOption[]
  payType?: number
  total: number
  /**
   * Shown on the button only if it is higher than the total: 30 appears beside a total of 20, but
   * not beside a total of 30.
   */
  before: number
  onPay: (payType: number) => void
  onClose: () => void
}

export function PayTypeSheet({ options, payType, total, before, onPay, onClose }: PayTypeSheetProps) {
  // Stays undefined until the driver taps a way to pay, so that payType counts until then.
  const [chosen, choose] = useState<number>()
  // The driver's tap wins over payType. A type that is disabled or not among the options leaves
  // this undefined, and the pay button then shows a toast and does not pay.
  const current = options.find(({ type, enable }) => enable && type === (chosen ?? payType))
  return (
    <PopupContainer
      show
      title="请选择支付方式"
      handleClose={onClose}
      style={{ maxHeight: '70cqh' }}
      foot={
        <PayBar
          button={{ text: `支付 ¥${total}`, before: before > total ? String(before) : undefined, action: 'pay' }}
          onPress={() => (current ? onPay(current.type) : showToast('请选择支付方式'))}
        />
      }
    >
      <p className={styles.amount}>
        <Price yuan={total} size="huge" />
      </p>
      <div className={styles.ways}>
        <PayTypeList options={options} payType={current?.type} onChoose={({ type }) => choose(type)} />
      </div>
    </PopupContainer>
  )
}
