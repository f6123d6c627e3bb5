/*
 * Draws the bar of tabs and tells the parent which one was tapped. The chosen tab isn't held here:
 * `tabActive` comes from the parent, and a tap changes it only through `onChange`. The only state
 * is a counter of tab changes, used to replay the pulse of the active tab. The scan button takes
 * its own path, past both the check for the active tab and the counter.
 */
import { useState } from 'react'
import { enum_tab_type, type TabItem } from '@/constants/tabs'
import { usePageShown } from '@/platform/page'
import { ScanMark } from './ScanMark'
import styles from './tabs.module.css'

interface IndexTabsProps {
  tabActive: number
  tabList: readonly TabItem[]
  onChange: (item: TabItem) => void
}

export function IndexTabs({ tabActive, tabList, onChange }: IndexTabsProps) {
  // The count is part of the active tab's React key, so a change mounts its span anew and the
  // animation starts from the beginning. At 0 the class is left out, so nothing pulses at the
  // first drawing.
  const [pulses, setPulses] = useState(0)
  const shown = usePageShown()

  function choose(item: TabItem) {
    if (item.value === tabActive) return
    onChange(item)
    setPulses(pulses + 1)
  }

  return (
    <nav className={styles.bar}>
      <svg className={styles.ground} viewBox="0 0 375 113" preserveAspectRatio="none" aria-hidden>
        <path d="M0 25H136C150 25 152 19 158 13A38 38 0 0 1 217 13C223 19 225 25 239 25H375V113H0Z" fill="#fff" />
      </svg>
      {tabList.map(item => {
        // Scan never gets the active look.
        if (item.value === enum_tab_type.scan)
          return (
            <button
              key={item.value}
              type="button"
              className={styles.scan}
              data-every-other-tap
              onClick={() => onChange(item)}
              aria-label={item.title}
            >
              <span className={styles.disc}>
                <ScanMark moves={shown} />
              </span>
            </button>
          )
        const active = item.value === tabActive
        return (
          <button
            key={item.value}
            type="button"
            className={`${styles.tab} ${active ? styles.active : ''}`}
            aria-current={active ? 'page' : undefined}
            onClick={() => choose(item)}
          >
            <span key={active ? pulses : 'still'} className={active && pulses ? styles.pulse : undefined}>
              {/* both icons are loaded at once, so that a tap doesn't have to wait for the other one */}
              <img src={item.img} alt="" hidden={active} />
              <img src={item.selectedImg} alt="" hidden={!active} />
              {item.title}
            </span>
          </button>
        )
      })}
    </nav>
  )
}
