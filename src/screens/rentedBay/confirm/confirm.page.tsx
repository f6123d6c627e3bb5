/*
 * Sells the first stretch of washing time at one bay: the driver sees the offer, picks a wallet,
 * accepts the service agreement and starts the purchase from the foot button. The page itself
 * holds only the wallet, the tick and whether the agreement question is open; offer, order and
 * payment state come from useFirstPurchase. A press goes straight to the purchase when the
 * agreement is ticked, otherwise through AgreementQuestion first. If the bay turns out to be in
 * use, one more dialog lets the driver take it over with the same wallet.
 */
import { useState } from 'react'
import { BuyButton } from '@/buying/payment/BuyButton'
import { walletOptions } from '@/buying/payment/payOptions'
import { SelectPayType } from '@/buying/payment/SelectPayType'
import { RadioBtn } from '@/components/controls/RadioBtn'
import { ModalCard } from '@/components/dialog/ModalCard'
import { Card } from '@/components/parts/Card'
import { FootBar } from '@/components/parts/FootBar'
import { ListRow } from '@/components/parts/ListRow'
import { Price } from '@/components/parts/Price'
import { StateView } from '@/components/parts/StateView'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { pages } from '@/constants/pages'
import { AgreementQuestion } from '@/machine/guide/StepAgreement'
import { navigateTo } from '@/platform/navigation'
import { usePageParams, usePageTitle } from '@/platform/page'
import { priceText } from '@/utils/money'
import type { BayOffer } from '../shared/bayPurchase'
import { takenBay } from '../shared/takenBay'
import { nameOfBay, useBayStation } from '../shared/useBayStation'
import styles from './confirm.module.css'
import { useFirstPurchase } from './useFirstPurchase'

const Fee = ({ offer }: { offer?: BayOffer }) => (
  <Card className={styles.fee}>
    <h2>Lumo自助洗车</h2>
    {offer ? (
      <p>
        <b>{priceText(offer.yuan)}</b>元<small>（含{offer.minutes}分钟）</small>
      </p>
    ) : (
      <Skeleton width={140} height={44} />
    )}
  </Card>
)

/**
 * Taken from walletOptions itself, so the page accepts exactly the wallets in that list.
 */
type Way = (typeof walletOptions)[number]

function Wallet({ way, onChange }: { way: Way; onChange: (way: Way) => void }) {
  const [isOpen, setOpen] = useState(false)
  const { icon: Icon, tint, title } = way
  return (
    <Card className={styles.way}>
      <ListRow
        label="支付方式"
        value={
          <span className={styles.wallet}>
            <Icon stroke={1.8} color={tint} aria-hidden />
            {title}
          </span>
        }
        onClick={() => setOpen(true)}
      />
      <SelectPayType
        show={isOpen}
        title="选择支付方式"
        configPayType={walletOptions}
        payType={way.type}
        setPayType={option => {
          // Picking a wallet also closes the list. The choice is kept in the page, because both
          // begin and takeOver need its type.
          setOpen(false)
          onChange(option)
        }}
        hidePayType={() => setOpen(false)}
      />
    </Card>
  )
}

const Consent = ({ agreed, onToggle }: { agreed: boolean; onToggle: () => void }) => (
  <label className={styles.consent}>
    <RadioBtn active={agreed} label="同意《服务协议》" onClick={onToggle} />
    <span>
      我已阅读并同意
      <button type="button" onClick={() => navigateTo(pages.account.agreement())}>
        《服务协议》
      </button>
      的相关约定，我已知晓相关风险并自行承担相关责任
    </span>
  </label>
)

export default function SelfWashConfirmPage() {
  const { stationId = '' } = usePageParams()
  const { station } = useBayStation(stationId)
  usePageTitle(station?.stationName && nameOfBay(station))
  // The rest object stays in one piece because BuyButton receives it whole.
  const { offer, ...purchase } = useFirstPurchase(stationId)
  const [way, setWay] = useState(walletOptions[0])
  const [agreed, setAgreed] = useState(false)
  const [isAsked, ask] = useState(false)

  const begin = () => purchase.begin(way.type)
  // begin does not read agreed, so it does not matter that the new tick only shows in the next
  // render.
  function agree() {
    setAgreed(true)
    ask(false)
    begin()
  }

  // An offer that fails to reload but still has data stays on the page; only a failure with
  // nothing to show replaces it.
  if (offer.failed && !offer.data) return <StateView cause={offer} title="价格加载失败" detail="暂时无法下单，请重试" />
  // The wallet and the tick are inert while a purchase is being checked or paid, so neither can
  // change under a request that is already on its way.
  return (
    <div className="column">
      <div className="scrolls" inert={purchase.busy}>
        <Fee offer={offer.data} />
        <Wallet way={way} onChange={setWay} />
        <Consent agreed={agreed} onToggle={() => setAgreed(!agreed)} />
      </div>
      <FootBar>
        {offer.data && (
          <p className={styles.toPay}>
            <Price yuan={offer.data.yuan} size="large" />
          </p>
        )}
        <BuyButton purchase={purchase} busy={!purchase.isReady} onClick={() => (agreed ? begin() : ask(true))}>
          开始使用
        </BuyButton>
      </FootBar>
      <AgreementQuestion show={isAsked} close={() => ask(false)} agree={agree} />
      <ModalCard
        show={purchase.isTaken}
        {...takenBay}
        confirmFn={() => purchase.takeOver(way.type)}
        hideFn={purchase.leaveTaken}
      />
    </div>
  )
}
