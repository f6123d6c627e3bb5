/*
 * Draws the row of buttons at the bottom of the station map: feedback, locate, scan and station
 * list. Three of them report their event and act here, while locating is left to the parent
 * through a callback.
 */
import { IconCurrentLocation, IconList, IconMessage2, IconScan } from '@tabler/icons-react'
import { pages } from '@/constants/pages'
import { reportEvent } from '@/models/reportEvent'
import { navigateTo } from '@/platform/navigation'
import { scan } from '@/platform/scan'
import styles from './bottomBar.module.css'

const permissionDesc = { title: '相机权限使用说明', content: '我们需要使用你的相机来进行扫码' }

interface BottomBarProps {
  /**
   * No event is reported here for this tap; StationsAroundPage does so in the callback it passes.
   */
  locate: () => void
  /**
   * Changes only the look of the scan button, which works the same either way.
   */
  hasStation: boolean
}

export function BottomBar({ locate, hasStation }: BottomBarProps) {
  function openFeedback() {
    reportEvent('map_feedback_btn_tap')
    navigateTo(pages.care.feedback())
  }
  function openScanner() {
    scan({ permissionDesc })
    // The scan's result isn't used, so this counts taps and not successful scans.
    reportEvent('map_scan')
  }
  function openList() {
    navigateTo(pages.stations.queues())
    reportEvent('map_factory_list')
  }
  return (
    <div className={styles.bar}>
      <div>
        <button type="button" className={styles.round} onClick={openFeedback}>
          <IconMessage2 stroke={1.6} aria-hidden />
          反馈
        </button>
        <button type="button" className={styles.round} aria-label="定位" onClick={locate}>
          <IconCurrentLocation stroke={1.6} aria-hidden />
        </button>
      </div>
      <button type="button" className={`${styles.scan} ${hasStation ? styles.quiet : ''}`} onClick={openScanner}>
        <IconScan stroke={1.8} aria-hidden />
        扫一扫
      </button>
      <button type="button" className={styles.round} aria-label="站点列表" onClick={openList}>
        <IconList stroke={1.6} aria-hidden />
      </button>
    </div>
  )
}
