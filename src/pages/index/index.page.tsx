import { useEffect, useState } from 'react'
import { AppUpdateModal } from '@/components/update/AppUpdateModal'
import { enum_tab_type, TAB_LIST_3 } from '@/constants/tabs'
import { useSelector } from '@/models/useSelector'
import { usePageParams } from '@/platform/page'
import { IndexTabs } from './IndexTabs'
import styles from './index.module.css'
import { useDepartures } from './useDepartures'
import { usePushRegistration, useStartUp } from './useStartUp'
import { useTabRefresh } from './useTabRefresh'
import { useTabSwitch } from './useTabSwitch'
import { useTabsVisible } from './useTabsVisible'

const panels = TAB_LIST_3.filter(({ value }) => value !== enum_tab_type.scan)

/** The first page: four tab panels over one bar, whose middle button opens the scanner. */
export default function IndexPage() {
  const current = useSelector(({ bottomTabModel }) => bottomTabModel.currentTabItem)
  const { tabIndex } = usePageParams()
  const switchTab = useTabSwitch()
  const tabsVisible = useTabsVisible()
  const departures = useDepartures()
  const [opened, setOpened] = useState<readonly string[]>([])

  useTabRefresh(current.value)
  usePushRegistration()
  useStartUp()
  // biome-ignore lint/correctness/useExhaustiveDependencies: the address chooses the tab once
  useEffect(() => {
    const item = TAB_LIST_3.find(({ value }) => String(value) === tabIndex)
    if (item) switchTab(item)
  }, [])
  // a panel is made when its tab is first chosen and keeps its state until the driver leaves
  const keyOf = (value: number) => `${value}/${departures}`
  if (!opened.includes(keyOf(current.value))) setOpened([...opened, keyOf(current.value)])

  return (
    <div className={styles.page}>
      {panels.map(({ value, title }) => (
        <div key={keyOf(value)} className={styles.panel} hidden={value !== current.value}>
          {opened.includes(keyOf(value)) && <p className={styles.name}>{title}</p>}
        </div>
      ))}
      {tabsVisible && <IndexTabs tabActive={current.value} tabList={TAB_LIST_3} onChange={switchTab} />}
      <AppUpdateModal />
    </div>
  )
}
