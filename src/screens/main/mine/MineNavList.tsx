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
import { jump } from './jump'
import styles from './mine.module.css'

const entries = [
  { title: '兑换码使用', Icon: IconTicket, open: () => jump(`${settings.webOrigin}/active/actRedemption.html`) },
  { title: '我的收藏', Icon: IconStar, open: () => jump(pages.stations.favourites()) },
  { title: '在线客服', Icon: IconMessageChatbot, open: () => onlineService('我的客服') },
  { title: '意见反馈', Icon: IconMessage2, open: () => jump(pages.care.feedback(), false) },
  {
    title: '帮助中心',
    Icon: IconHelpCircle,
    open: () => jump(`${settings.webOrigin}/mycenter/help/autowashStrategy.html`, false),
  },
  { title: '条款与证照', Icon: IconFileCertificate, open: () => jump(pages.account.aboutUs(), false) },
  { title: '设置', Icon: IconSettings, open: () => jump(pages.account.settings()) },
]

export const MineNavList = () => (
  <Card className={styles.flat}>
    {entries.map(({ title, Icon, open }) => (
      <ListRow key={title} icon={<Icon stroke={1.5} aria-hidden />} label={title} onClick={open} />
    ))}
  </Card>
)
