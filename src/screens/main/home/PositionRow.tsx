/*
 * Draws the position button and the message bell purely from its props, so the static outline and
 * the live bar share one layout. Without location the button's text offers to turn it on.
 */
import { IconBell, IconMapPinFilled } from '@tabler/icons-react'
import styles from './header.module.css'

interface PositionRowProps {
  isLocation?: boolean
  station?: string
  distance?: string
  onPosition?: () => void
  unread?: boolean
  onMessages?: () => void
}

/**
 * With no props the row shows '--' for station and distance, not the notice that location is off.
 */
export const PositionRow = ({
  isLocation = true,
  station = '--',
  distance = '--',
  onPosition,
  unread,
  onMessages,
}: PositionRowProps) => (
  <div className={styles.row}>
    <button type="button" className={styles.position} onClick={onPosition}>
      <IconMapPinFilled aria-hidden />
      {isLocation ? (
        <>
          <b>{station}</b>
          <i aria-hidden>|</i>
          <span>距你{distance}</span>
        </>
      ) : (
        <>
          <span>定位服务未开启</span>
          <em>开启</em>
        </>
      )}
    </button>
    <button
      type="button"
      className={`${styles.messages} ${unread ? styles.unread : ''}`}
      aria-label={unread ? '消息，有未读' : '消息'}
      onClick={onMessages}
    >
      <IconBell stroke={1.8} aria-hidden />
    </button>
  </div>
)
