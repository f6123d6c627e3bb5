/*
 * Shows a notice with a title, an explanation, a way home and the hotline. Without `retry` the
 * button that leads home is the main one and reads as an acknowledgement; with it, retrying takes
 * the main style and the way home becomes the secondary choice. The view keeps no state, so its
 * caller decides when it goes.
 */
import { settings } from '@/constants/settings'
import { callHotLine } from '@/models/contact'
import { gotoHomePage } from '@/models/pageFunctions'
import type { GateText } from './gates'
import styles from './offline.module.css'
import picture from './unavailable.svg'

interface OfflineA0ViewProps extends GateText {
  /** For a notice that may have passed. */
  retry?: () => void
}

/** Stands in for an order screen whose machine can't be used. */
export const OfflineA0View = ({ title, subTitle, retry }: OfflineA0ViewProps) => (
  <div className={styles.view}>
    <img src={picture} alt="" />
    <h2>{title}</h2>
    <p>{subTitle}</p>
    {retry && (
      <button type="button" className={styles.main} onClick={retry}>
        重试
      </button>
    )}
    <button type="button" className={retry ? styles.other : styles.main} onClick={() => gotoHomePage()}>
      {retry ? '返回主页' : '知道了'}
    </button>
    <button type="button" className={styles.hotline} onClick={() => callHotLine()}>
      客服热线：<span>{settings.officialPhone}</span>
    </button>
  </div>
)
