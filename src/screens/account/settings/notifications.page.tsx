/*
 * Shows one switch for all notifications and below it one for each message category. Both kinds
 * call the same `change`: the master switch passes the whole list, a category passes only itself.
 */
import { StateView } from '@/components/parts/StateView'
import { SwitchRow } from './SwitchRow'
import styles from './settings.module.css'
import { MASTER, useReceiveSettings } from './useReceiveSettings'

export default function NotificationSettingPage() {
  const { categories, isOn, isAnyOn, busy, change, ...load } = useReceiveSettings()
  // Tested before the missing categories, because they are undefined after a failed load, too, and
  // the spinner would hide the failure.
  if (load.failed) return <StateView cause={load} title="消息设置加载失败" />
  if (!categories) return <div className="ring" role="progressbar" aria-label="加载中" />
  if (categories.length === 0) return <StateView cause="empty" title="暂无可设置的消息" />
  return (
    <>
      <SwitchRow
        label="通知信息"
        isOn={isAnyOn}
        busy={busy.includes(MASTER)}
        onSwitch={on => change(MASTER, categories, on)}
      />
      <p className={styles.hint}>设置想要接收的通知</p>
      {categories.map(category => (
        <SwitchRow
          key={category.id}
          label={category.businessName}
          isOn={isOn(category)}
          busy={busy.includes(category.id)}
          onSwitch={on => change(category.id, [category], on)}
        />
      ))}
    </>
  )
}
