/*
 * Offers help on a station's page: one button opens a chat with customer service, one calls it,
 * and one opens a web page about washing. It takes no props and keeps no state, so the page can
 * draw it before the station is loaded and also when the station is missing.
 */
import { IconChevronRight, IconHeadset, IconMessageCircle, IconPhone, IconVideo } from '@tabler/icons-react'
import { settings } from '@/constants/settings'
import { callHotLine, onlineService } from '@/models/contact'
import { navigateToWeb } from '@/platform/navigation'
import styles from './station.module.css'

/**
 * Needs nothing from the component. The address is put together at the click, from the origin set
 * at that time.
 */
const openHelp = () => navigateToWeb(`${settings.webOrigin}/autowash/autowashIntroduce.html`)

export function HelpSection() {
  return (
    <section className={styles.section}>
      <h2>帮助</h2>
      <div className={styles.help}>
        <IconHeadset stroke={1.5} aria-hidden />
        <p>
          <b>服务专家</b>
          7x24小时为您服务
        </p>
        <button type="button" aria-label="在线客服" onClick={() => onlineService('站点详情')}>
          <IconMessageCircle stroke={1.6} aria-hidden />
        </button>
        <button type="button" aria-label="拨打客服电话" onClick={() => callHotLine(settings.officialPhone)}>
          <IconPhone stroke={1.6} aria-hidden />
        </button>
      </div>
      <div className={styles.help}>
        <IconVideo stroke={1.5} aria-hidden />
        <p>
          <b>洗车帮助</b>
          洗车视频教程
        </p>
        <button type="button" aria-label="打开洗车帮助" onClick={openHelp}>
          <IconChevronRight stroke={1.6} aria-hidden />
        </button>
      </div>
    </section>
  )
}
