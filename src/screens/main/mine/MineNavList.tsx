/*
 * Lists the plain links at the bottom of the member's screen, one row for each entry of a fixed
 * table. The table decides how a row opens: openForDriver asks for a driver first, openAddress
 * opens for a guest too, and customer service goes through onlineService.
 */
import {
  IconFileCertificate,
  IconHelpCircle,
  IconMessage2,
  IconMessageChatbot,
  IconSettings,
  IconStar,
  IconTicket,
} from '@tabler/icons-react'
import { Card } from '@/components/parts/Card'
import { ListRow } from '@/components/parts/ListRow'
import { pages } from '@/constants/pages'
import { settings } from '@/constants/settings'
import { onlineService } from '@/models/contact'
import { openAddress } from '@/platform/navigation'
import styles from './mine.module.css'
import { openForDriver } from './openForDriver'

/**
 * The titles also serve as React keys below, so no two entries may share one. The order here is
 * the order on screen.
 */
const entries = [
  {
    title: '兑换码使用',
    Icon: IconTicket,
    // The address is put together on the tap, not when the module loads.
    open: () => openForDriver(`${settings.webOrigin}/active/actRedemption.html`),
  },
  { title: '我的收藏', Icon: IconStar, open: () => openForDriver(pages.stations.favourites()) },
  { title: '在线客服', Icon: IconMessageChatbot, open: () => onlineService('我的客服') },
  { title: '意见反馈', Icon: IconMessage2, open: () => openAddress(pages.care.feedback()) },
  {
    title: '帮助中心',
    Icon: IconHelpCircle,
    open: () => openAddress(`${settings.webOrigin}/mycenter/help/autowashStrategy.html`),
  },
  { title: '条款与证照', Icon: IconFileCertificate, open: () => openAddress(pages.account.aboutUs()) },
  { title: '设置', Icon: IconSettings, open: () => openForDriver(pages.account.settings()) },
]

export const MineNavList = () => (
  <Card className={styles.flat}>
    {entries.map(({ title, Icon, open }) => (
      <ListRow key={title} icon={<Icon stroke={1.5} aria-hidden />} label={title} onClick={open} />
    ))}
  </Card>
)
