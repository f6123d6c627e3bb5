/*
 * Holds the tab panels, the tab bar and the app-wide overlays of the first page, and starts the
 * hooks for start-up, push and refresh. The current tab comes from the store, so a tap on the bar
 * and a dispatch from elsewhere switch panels the same way. Panels are mounted on first sight and
 * afterwards only hidden.
 */
import { useEffect, useState } from 'react'
import { LazyPart } from '@/components/lazy/LazyPart'
import { loadInBackground } from '@/components/lazy/lazyModule'
import { AppUpdateModal } from '@/components/update/AppUpdateModal'
import { enum_tab_type, TAB_LIST_3 } from '@/constants/tabs'
import { useSelector } from '@/models/useSelector'
import { repeatEarlyTap } from '@/platform/earlyTap'
import { usePageShown } from '@/platform/page'
import { IndexTabs } from './IndexTabs'
import styles from './index.module.css'
import { panels } from './panels'
import { RunningWash } from './running/RunningWash'
import { switchTab } from './switchTab'
import { useDepartures } from './useDepartures'
import { useNamedTab } from './useNamedTab'
import { usePushNotifications, usePushRegistration, useStartUp } from './useStartUp'
import { useTabRefresh } from './useTabRefresh'
import { useTabsVisible } from './useTabsVisible'

/**
 * The scanner has no panel, but the bar below still gets the full list with its button.
 */
const tabs = TAB_LIST_3.filter(({ value }) => value !== enum_tab_type.scan)

/** Long enough for the first panel to stand. */
const FIRST_PANEL = 1000

/** The first page: four tab panels over one bar, whose middle button opens the scanner. */
export default function IndexPage() {
  const current = useSelector(({ bottomTabModel }) => bottomTabModel.currentTabItem)
  const tabsVisible = useTabsVisible()
  const departures = useDepartures()
  const [opened, setOpened] = useState<readonly string[]>([])

  usePushNotifications()
  useTabRefresh(current.value)
  usePushRegistration()
  useStartUp()
  useNamedTab()
  // The other panels load after a pause so as not to compete with the first one. Leaving the page
  // before that cancels the timer.
  useEffect(() => {
    const later = setTimeout(loadInBackground, FIRST_PANEL, Object.values(panels))
    return () => clearTimeout(later)
  }, [])
  useEffect(repeatEarlyTap, [])
  // a panel is made when the driver first sees its tab, and keeps its state until the driver leaves
  const shown = usePageShown()
  // Tab 3 after two departures has the key "3/2". The next departure makes it "3/3", so React
  // discards the old panel with its state, and the new key is not yet among the opened ones.
  const keyOf = (value: number) => `${value}/${departures}`
  // Setting state during render makes React render again at once, before the children. The
  // includes check is what stops this from looping.
  if (shown && !opened.includes(keyOf(current.value))) setOpened([...opened, keyOf(current.value)])

  return (
    <div className={styles.page}>
      {tabs.map(({ value, title }) => (
        <div key={keyOf(value)} className={styles.panel} hidden={value !== current.value}>
          {opened.includes(keyOf(value)) &&
            (panels[value] ? <LazyPart module={panels[value]} /> : <p className={styles.name}>{title}</p>)}
        </div>
      ))}
      <RunningWash />
      {tabsVisible && <IndexTabs tabActive={current.value} tabList={TAB_LIST_3} onChange={switchTab} />}
      <AppUpdateModal />
    </div>
  )
}
