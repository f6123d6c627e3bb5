/*
 * Presents the bank's credit card offer and leads on to the bank's own pages, to apply for a card
 * or to view its benefits. Both of those addresses are fetched on demand through useBankPage,
 * while the rules and the nearby stations open directly.
 */
import { IconBolt, IconChevronRight, IconCreditCard, IconDroplet } from '@tabler/icons-react'
import { getCiticBankApply, getCiticBankDetail } from '@/api/activities'
import { PageHeader } from '@/components/header/PageHeader'
import { Button } from '@/components/parts/Button'
import { Card } from '@/components/parts/Card'
import { pages } from '@/constants/pages'
import { settings } from '@/constants/settings'
import { trackEvent } from '@/models/trackEvent'
import { useDriver } from '@/models/useDriver'
import { navigateTo, navigateToWeb } from '@/platform/navigation'
import card from './card.svg'
import styles from './citicBank.module.css'
import { useBankPage } from './useBankPage'

/**
 * The rules live at a fixed path on our web origin, so no phone number or request to the bank
 * service is needed.
 */
const openRules = () => navigateToWeb(`${settings.webOrigin}/active/rule/citicBank.html`)

/**
 * Handed to open instead of being called in the click handler, so a tap that is ignored because a
 * page is already opening isn't counted. The benefits button reports nothing.
 */
const reportApply = () => trackEvent({ pointNameCn: '中信银行立即办卡', pointNameEn: 'CITIC_BANK_ENTRY' })

export default function CiticBankPage() {
  useDriver()
  // Both buttons share this one function and so its busy flag: while one address is being fetched,
  // a tap on the other does nothing.
  const open = useBankPage()
  return (
    <div className={styles.page}>
      <PageHeader
        style={{ background: 'transparent' }}
        rightContent={
          <button type="button" className={styles.rules} onClick={openRules}>
            规则
          </button>
        }
      />
      <div className={styles.hero}>
        <h1>中信银行信用卡</h1>
        <p>办卡享洗车礼遇</p>
        <img src={card} alt="" />
        <Button onClick={() => open(getCiticBankApply, reportApply)}>立即办卡</Button>
      </div>
      <Card className={styles.offer}>
        <IconDroplet stroke={1.6} aria-hidden />
        <div>
          <h2>积分洗车</h2>
          <p>权益和次数以活动规则为准</p>
          <button type="button" className={styles.stations} onClick={() => navigateTo(pages.stations.nearby())}>
            查看可用站点
            <IconChevronRight aria-hidden />
          </button>
        </div>
      </Card>
      <Card className={styles.offer}>
        <IconBolt stroke={1.6} aria-hidden />
        <div>
          <h2>加油充电优惠</h2>
          <p>用信用卡支付，享银行的加油和充电优惠</p>
        </div>
      </Card>
      <Card className={styles.offer}>
        <IconCreditCard stroke={1.6} aria-hidden />
        <div>
          <h2>已经有卡？</h2>
          <p>在银行的页面查看并领取您的权益</p>
          <Button look="quiet" onClick={() => open(getCiticBankDetail)}>
            查看我的权益
          </Button>
        </div>
      </Card>
    </div>
  )
}
