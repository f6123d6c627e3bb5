import { useEffect, useState } from 'react'
import { LazyPart } from '@/components/lazy/LazyPart'
import { loadInBackground } from '@/components/lazy/lazyModule'
import { TAB_LIST_3 } from '@/constants/tabs'
import { useSelector } from '@/models/useSelector'
import { repeatEarlyTap } from '@/platform/earlyTap'
import { usePageShown } from '@/platform/page'
import { afterPaint } from '@/platform/timing'
import { IndexTabs } from './IndexTabs'
import styles from './main.module.css'
import { panels } from './panels'
import { RunningWash } from './running/RunningWash'
import { switchTab } from './switchTab'
import { useDepartures } from './useDepartures'
import { useNamedTab } from './useNamedTab'
import { useNotificationAsk } from './useNotificationAsk'
import { useTabRefresh } from './useTabRefresh'
import { useTabsVisible } from './useTabsVisible'

/** The first page: four tab panels over one bar, whose middle button opens the scanner. */
export default function IndexPage() {
  const current = useSelector(({ bottomTabModel }) => bottomTabModel.currentTabItem)
  const tabsVisible = useTabsVisible()
  const departures = useDepartures()
  const [opened, setOpened] = useState<readonly string[]>([])

  useTabRefresh(current.value)
  useNotificationAsk()
  useNamedTab()
  useEffect(repeatEarlyTap, [])
  useEffect(() => afterPaint(() => loadInBackground(panels.map(({ module }) => module))), [])
  // a panel is made when the driver first sees its tab, and keeps its state until the driver leaves
  const shown = usePageShown()
  const keyOf = (value: number) => `${value}/${departures}`
  if (shown && !opened.includes(keyOf(current.value))) setOpened([...opened, keyOf(current.value)])

  return (
    <div className={styles.page}>
      {panels.map(({ value, module }) => (
        <div key={keyOf(value)} className={styles.panel} hidden={value !== current.value}>
          {opened.includes(keyOf(value)) && <LazyPart module={module} />}
        </div>
      ))}
      <RunningWash />
      {tabsVisible && <IndexTabs tabActive={current.value} tabList={TAB_LIST_3} onChange={switchTab} />}
    </div>
  )
}
