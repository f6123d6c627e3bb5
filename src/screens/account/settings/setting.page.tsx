/*
 * Lists the ways to the privacy and the message settings. A tap passes through `withDriver` before
 * it navigates.
 */
import { ListRow } from '@/components/parts/ListRow'
import { withDriver } from '@/models/withDriver'
import { navigateTo } from '@/platform/navigation'

/**
 * The rows appear in the order written here, and each label is also the React key.
 */
const entries = {
  隐私权限设置: '/subPackageSetting/pages/privacySetting',
  消息中心: '/subPackageSetting/pages/notificationSetting',
}

const open = (page: string) => withDriver(() => navigateTo(page))

export default function SettingPage() {
  return Object.entries(entries).map(([label, page]) => (
    <ListRow key={label} label={label} onClick={() => open(page)} />
  ))
}
