/*
 * Shows the offer for more time in a popup and, for the step 'wallet', the choice of a wallet as
 * well. The pay button calls `choose`, which moves on to 'wallet'; picking a wallet calls `buy`,
 * which goes back to 'offer'. So the picker disappears during the payment while the popup stays,
 * its button disabled and labelled with `waitsFor`. Closing either of them clears the step and
 * thereby closes both.
 */
import type { IBayStation } from '@/api/bay'
import { walletOptions } from '@/buying/payment/payOptions'
import { SelectPayType } from '@/buying/payment/SelectPayType'
import { PopupContainer } from '@/components/controls/PopupContainer'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { StateView } from '@/components/parts/StateView'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { enum_micro_pay } from '@/constants/payment'
import { priceText } from '@/utils/money'
import styles from './extendTime.module.css'
import type { BayExtension } from './useBayExtension'
import { nameOfBay } from './useBayStation'

interface ExtendTimeDialogProps {
  extension: BayExtension
  station?: IBayStation
}

export function ExtendTimeDialog({ extension, station }: ExtendTimeDialogProps) {
  const { step, offer, waitsFor } = extension
  // The price decides what can be done: without it the button is disabled, and the error view
  // appears only if loading has failed and there is no price. If `failed` and `data` are both set,
  // the price stays visible and can still be bought.
  const { data } = offer
  return (
    <>
      <PopupContainer
        show={!!step}
        title="延长时间"
        handleClose={extension.close}
        foot={
          <FootBar>
            <Button disabled={!data || !!waitsFor} onClick={extension.choose}>
              {waitsFor ?? '立即支付'}
            </Button>
          </FootBar>
        }
      >
        {offer.failed && !data ? (
          <StateView isPart cause={offer} title="价格加载失败" />
        ) : (
          <div className={styles.body}>
            {station && <p className={styles.bay}>洗车门店：{nameOfBay(station)}</p>}
            {data ? (
              <>
                <p className={styles.time}>
                  再用<b>{data.minutes}</b>分钟
                </p>
                <p className={styles.price}>
                  仅需<b>{priceText(data.yuan)}</b>元
                </p>
              </>
            ) : (
              <Skeleton width={180} height={96} />
            )}
          </div>
        )}
      </PopupContainer>
      <SelectPayType
        show={step === 'wallet'}
        title="选择支付方式"
        configPayType={walletOptions}
        payType={enum_micro_pay.WXPAY_APP}
        setPayType={({ type }) => extension.buy(type)}
        hidePayType={extension.close}
      />
    </>
  )
}
