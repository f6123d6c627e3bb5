/*
 * Shows a picture that explains the alarm line and leads on to the alarm page. The factoryId from
 * the page's parameters is handed on, as the report sent there names the station; goOn itself only
 * records the tap and navigates.
 */
import { useEffect } from 'react'
import { Analytics } from '@/api/analytics'
import { AppImage } from '@/components/pictures/AppImage'
import { asset } from '@/constants/files'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { SafeZoneBottomBar } from '../shared/SafeZoneBottomBar'
import styles from './alarm.module.css'

/**
 * A function, so that the address is worked out when the page renders and not when the module is
 * loaded.
 */
const picture = () => asset('/static-web-new/wechat/images-new/alarm/bg.png')

export default function SafeZone1Page() {
  const { factoryId } = usePageParams()
  useEffect(() => Analytics.onEventObject('safe_zone_pv'), [])

  function goOn() {
    Analytics.onEventObject('safe_zone_alarm')
    navigateTo(pages.recovery.alarm({ factoryId }))
  }
  return (
    <div className={styles.page}>
      <AppImage className={styles.explanation} src={picture()} mode="widthFix" alt="安全事故报警专线说明" />
      <SafeZoneBottomBar onLeftClick={goOn} />
    </div>
  )
}
