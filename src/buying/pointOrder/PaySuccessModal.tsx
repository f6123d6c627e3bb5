/*
 * Shows a dialog after a purchase that tells whether the goods can be used yet, and lets the
 * driver stay or go to them. Both buttons run through `choose`, which records the tap and calls
 * `toggleShow`; the second one then opens the address from `placeOf`. The component keeps no state
 * of its own, so it closes only when the caller changes `show`.
 */
import { DialogModel } from '@/components/dialog/DialogModel'
import { Button } from '@/components/parts/Button'
import { rightMap } from '@/components/rights/rightMap'
import { enum_product_type } from '@/constants/mall'
import { pages } from '@/constants/pages'
import { trackEvent } from '@/models/trackEvent'
import { navigateTo } from '@/platform/navigation'
import styles from './paySuccess.module.css'
import picture from './success.svg'

interface PaySuccessModalProps {
  show: boolean
  toggleShow: () => void
  /** The name of the screen that sold the product, for analytics. */
  source: string
  productType?: number
  productCode?: string
  /** The right can only be used once it has a plate. Undefined while that isn't known. */
  needsPlate?: boolean
}

/**
 * Only an equity product uses its code. Another type, or none, leads to the coupon list.
 */
export const placeOf = ({ productType, productCode }: Pick<PaySuccessModalProps, 'productType' | 'productCode'>) =>
  productType === enum_product_type.equity ? rightMap(productCode) : pages.account.coupons()

/**
 * Undefined is tested first, because a plain falsy check would promise immediate use while nobody
 * knows whether a plate is needed.
 */
function stateOf(needsPlate?: boolean) {
  if (needsPlate === undefined) return '已放入您的账户'
  return needsPlate ? '已放入您的账户，请先在“我的-畅洗权益”中绑定车牌，绑定后即可使用' : '已放入您的账户，随时可用'
}

export function PaySuccessModal({ show, toggleShow, source, needsPlate, ...product }: PaySuccessModalProps) {
  const choose = (pointNameCn: string, pointNameEn: string) => {
    trackEvent({ pointNameCn, pointNameEn, extend1: source })
    toggleShow()
  }
  return (
    <DialogModel show={show} label="购买成功">
      <div className={styles.card}>
        <img src={picture} alt="" />
        <h2>购买成功</h2>
        <p>{stateOf(needsPlate)}</p>
        <div className={styles.buttons}>
          <Button onClick={() => choose('购券成功知道了', 'PAY_SUCCESS_CLOSE')}>知道了</Button>
          <Button
            look="quiet"
            onClick={() => {
              choose('购券成功去查看', 'PAY_SUCCESS_TO_COUPONS')
              navigateTo(placeOf(product))
            }}
          >
            去查看
          </Button>
        </div>
      </div>
    </DialogModel>
  )
}
