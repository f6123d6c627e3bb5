/*
 * Lays out the coupon page: tabs for unused, used and invalid coupons, the list of the chosen
 * status, and a footer leading to the instructions and the exchange page. The chosen status is the
 * only state here and decides what the list loads.
 */
import { IconHelpCircle, IconTicket } from '@tabler/icons-react'
import { useState } from 'react'
import { Analytics } from '@/api/analytics'
import { Tabs } from '@/components/parts/Tabs'
import { pages } from '@/constants/pages'
import { enum_ticket_status } from '@/constants/products'
import { settings } from '@/constants/settings'
import { navigateTo, navigateToWeb } from '@/platform/navigation'
import styles from './coupons.module.css'
import { UserTicketList } from './UserTicketList'

const { unused, used, invalid } = enum_ticket_status
const tabs = [
  { label: '未使用', key: unused },
  { label: '已使用', key: used },
  { label: '已失效', key: invalid },
]

function openExchange() {
  navigateToWeb(`${settings.webOrigin}/active/actRedemption.html`)
  Analytics.onEventObject('coupon_redemption_click')
}

export default function MyCouponsPage() {
  // Also serves as the key of the list, so a change of tab mounts a fresh one and drops the loaded
  // pages and open code of the former.
  const [status, setStatus] = useState<enum_ticket_status>(unused)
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
