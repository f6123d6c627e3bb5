/*
 * Lists the privacy and message settings, with paths taken from `pages`. Navigation is handed to
 * `withDriver`, not called directly.
 */
import { ListRow } from '@/components/parts/ListRow'
import { pages } from '@/constants/pages'
import { withDriver } from '@/models/withDriver'
import { navigateTo } from '@/platform/navigation'

/**
 * A new entry here is enough for a new row; its label must be unique.
 */
const entries = {
  隐私权限设置: pages.account.privacy(),
  消息中心: pages.account.notifications(),
}

const open = (page: string) => withDriver(() => navigateTo(page))

export default function SettingPage() {
  return Object.entries(entries).map(([label, page]) => (
    <ListRow key={label} label={label} onClick={() => open(page)} />
  ))
}
