import { IconHelpCircle, IconTicket } from '@tabler/icons-react'
import { useState } from 'react'
import { Analytics } from '@/api/analytics'
import { Tabs } from '@/components/parts/Tabs'
import { pages } from '@/constants/pages'
import { settings } from '@/constants/settings'
import { navigateTo, navigateToWeb } from '@/platform/navigation'
import styles from './coupons.module.css'
import { UserTicketList } from './UserTicketList'

const tabs = [
  { label: '未使用', key: 0 },
  { label: '已使用', key: 1 },
  { label: '已失效', key: 2 },
]

function openExchange() {
  navigateToWeb(`${settings.webOrigin}/active/actRedemption.html`)
  Analytics.onEventObject('coupon_redemption_click')
}

/** The driver's coupons by their state. */
export default function MyCouponsPage() {
  const [status, setStatus] = useState(0)
  return (
    <div className={`column ${styles.page}`}>
      <Tabs tabs={tabs} chosen={status} onChoose={setStatus} />
      <div className={styles.list}>
        <UserTicketList key={status} ticketStatus={status} />
      </div>
      <footer className={styles.footer}>
        <button type="button" onClick={() => navigateTo(pages.account.couponHelp())}>
          <IconHelpCircle stroke={1.6} aria-hidden />
          使用说明
        </button>
        <button type="button" onClick={openExchange}>
          <IconTicket stroke={1.6} aria-hidden />
          兑换优惠券
        </button>
      </footer>
    </div>
  )
}
