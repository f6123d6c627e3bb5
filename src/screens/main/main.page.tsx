/*
 * Holds the panels of all tabs in one page and shows the one chosen in the store. Panels that were
 * opened stay mounted and are only hidden, so they keep their state when the driver changes tabs.
 * The bar changes the tab through `switchTab`, and the new value comes back from the store.
 */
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

export default function IndexPage() {
  const current = useSelector(({ bottomTabModel }) => bottomTabModel.currentTabItem)
  const tabsVisible = useTabsVisible()
  const departures = useDepartures()
  const [opened, setOpened] = useState<readonly string[]>([])

  useTabRefresh(current.value)
  useNotificationAsk()
  useNamedTab()
  useEffect(repeatEarlyTap, [])
  // The code of the other panels is fetched after the first paint, so it doesn't hold that up.
  useEffect(() => afterPaint(() => loadInBackground(panels.map(({ module }) => module))), [])
  // a tab's panel is created at its first visit; its key changes when the driver logs out, which empties it
  const shown = usePageShown()
  // For tab value 2 the key goes from '2/0' to '2/1' when `departures` rises, so React drops the
  // old panel.
  const keyOf = (value: number) => `${value}/${departures}`
  // Setting state while rendering is allowed here because the check stops it at the next pass.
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
