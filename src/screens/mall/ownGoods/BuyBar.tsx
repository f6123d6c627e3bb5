/*
 * Forms the foot of the merchant's product page, with the consent to the terms, the yearly price
 * and the buy button. The consent lives here and decides on a tap whether the page's buy runs or a
 * toast asks for consent first. The state of the purchase itself comes from the page and goes
 * straight to the button.
 */
import { IconChevronRight } from '@tabler/icons-react'
import { type ComponentProps, useState } from 'react'
import type { IPointProduct } from '@/api/mall'
import { BuyButton } from '@/buying/payment/BuyButton'
import { RadioBtn } from '@/components/controls/RadioBtn'
import { FootBar } from '@/components/parts/FootBar'
import { Price } from '@/components/parts/Price'
import { settings } from '@/constants/settings'
import { showToast } from '@/platform/dialogs'
import { navigateToWeb } from '@/platform/navigation'
import styles from './ownGoods.module.css'

interface BuyBarProps {
  product: IPointProduct
  /**
   * Taken from the button's own props, so the two types can't drift apart.
   */
  purchase: ComponentProps<typeof BuyButton>['purchase']
  buy: () => void
}

const openTerms = () => navigateToWeb(`${settings.webOrigin}/active/smooth/ruleMerchant.html`)

export function BuyBar({ product, purchase, buy }: BuyBarProps) {
  // The consent starts out given. Once the driver clears it, the button stays in place but a tap
  // leads to the toast.
  const [isAccepted, accept] = useState(true)
  return (
    <div className={styles.foot}>
      <div className={styles.terms}>
        <button type="button" aria-pressed={isAccepted} onClick={() => accept(!isAccepted)}>
          <RadioBtn active={isAccepted} />
          我已阅读并同意
        </button>
        <button type="button" className={styles.link} onClick={openTerms}>
          《会员条款说明》
        </button>
      </div>
      <FootBar>
        <p className={styles.price}>
          <span>
            <Price yuan={product.cash} size="huge" />
            /年
          </span>
          {!!product.price && <del>¥{product.price}</del>}
        </p>
        <BuyButton purchase={purchase} onClick={() => (isAccepted ? buy() : showToast('请先同意会员条款说明'))}>
          立即开通
          <IconChevronRight className={styles.arrow} stroke={2} aria-hidden />
        </BuyButton>
      </FootBar>
    </div>
  )
}
