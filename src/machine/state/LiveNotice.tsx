/*
 * Shows a one-line status message when live updates are stale or the connection is lost, and
 * otherwise renders nothing.
 */
import styles from './liveNotice.module.css'

interface LiveNoticeProps {
  /** Undefined while the connection is being made. */
  isLive?: boolean
  isStale: boolean
  belowHeader?: boolean
}

export function LiveNotice({ isLive, isStale, belowHeader }: LiveNoticeProps) {
  // While isLive is still undefined, only staleness brings up the notice.
  if (isLive !== false && !isStale) return null
  return (
    <p className={`${styles.notice} ${belowHeader ? styles.below : ''}`} role="status">
      {isStale ? '网络不稳定，正在重新连接…' : '实时连接已断开，状态更新会慢几秒'}
    </p>
  )
}
