/*
 * Puts two buttons at the foot of a page: a danger button whose action belongs to the parent, and
 * a service button that reports an analytics event and then starts a call without naming a number.
 */
import { IconHeadset, IconUrgent } from '@tabler/icons-react'
import { Analytics } from '@/api/analytics'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { callHotLine } from '@/models/contact'
import styles from './safeZone.module.css'

interface SafeZoneBottomBarProps {
  text?: string
  onLeftClick: () => void
}

export function SafeZoneBottomBar({ text, onLeftClick }: SafeZoneBottomBarProps) {
  function call() {
    // The label tells the bar's two uses apart: with a text the event is safe_zone2_call, without
    // one safe_zone_alarm.
    Analytics.onEventObject(text ? 'safe_zone2_call' : 'safe_zone_alarm')
    callHotLine()
  }
  return (
    <FootBar>
      <Button look="danger" className={styles.button} onClick={onLeftClick}>
        <IconUrgent stroke={1.8} aria-hidden />
        {text ?? '安全事故报警'}
      </Button>
      <Button look="quiet" className={`${styles.button} ${styles.service}`} onClick={call}>
        <IconHeadset stroke={1.8} aria-hidden />
        联系客服
      </Button>
    </FootBar>
  )
}
