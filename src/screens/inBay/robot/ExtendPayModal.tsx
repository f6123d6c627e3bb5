/*
 * Sheet in which the driver buys more time during a wash. The number of units is kept here and
 * priced by priceExtension, and the pay button leads to the choice of wallet, which submits at
 * once. The parent receives the final time, price and pay type and does the actual buying.
 */
import { useState } from 'react'
import { walletOptions } from '@/buying/payment/payOptions'
import { SelectPayType } from '@/buying/payment/SelectPayType'
import { PopupContainer } from '@/components/controls/PopupContainer'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { enum_micro_pay } from '@/constants/payment'
import { ExtendUnits } from './ExtendUnits'
import styles from './extend.module.css'
import { type ExtendParams, priceExtension } from './extension'
import type { ExtensionChoice } from './useExtension'

interface ExtendPayModalProps {
  show: boolean
  /** Without more time the order ends, so the driver can't close this sheet by mistake. */
  isLast: boolean
  extendParams: ExtendParams
  /**
   * A text that explains why paying isn't possible yet; it replaces the label of the pay button,
   * disables it and freezes the unit count.
   */
  waitsFor?: string
  onClose: () => void
  onSubmit: (choice: ExtensionChoice) => void
}

export function ExtendPayModal({ show, isLast, extendParams, waitsFor, onClose, onSubmit }: ExtendPayModalProps) {
  const [count, setCount] = useState(1)
  const [payType, setPayType] = useState<number>(enum_micro_pay.WXPAY_APP)
  const [isChoosing, choose] = useState(false)
  const { totalTime, totalPrice } = priceExtension(extendParams, count)

  // Takes the type as an argument because the state set here only shows up in the next render.
  function submit(type: number) {
    choose(false)
    setPayType(type)
    onSubmit({ totalTime, totalPrice, payType: type })
  }
  // A total of 0.00 needs no wallet, so it is submitted directly with the current pay type.
  const pay = () => (Number(totalPrice) > 0 ? choose(true) : submit(payType))

  // When isLast is set, only the sheet's own close handle goes away; the quiet button still calls
  // onClose, and the parent decides what declining means.
  return (
    <>
      <PopupContainer
        show={show}
        title="延长时间"
        handleClose={isLast ? undefined : onClose}
        foot={
          <FootBar>
            <Button look="quiet" onClick={onClose}>
              不用了
            </Button>
            <Button disabled={!!waitsFor} onClick={pay}>
              {waitsFor ?? `支付 ¥ ${totalPrice}`}
            </Button>
          </FootBar>
        }
      >
        <div className={styles.body}>
          <p className={styles.hint}>支付成功后将自动延时，延时期间工具均可使用</p>
          <ExtendUnits extendParams={extendParams} count={count} setCount={setCount} isFixed={!!waitsFor} />
        </div>
      </PopupContainer>
      <SelectPayType
        show={show && isChoosing}
        title="选择支付方式"
        configPayType={walletOptions}
        payType={payType}
        setPayType={({ type }) => submit(type)}
        hidePayType={() => choose(false)}
      />
    </>
  )
}
