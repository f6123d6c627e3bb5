import styles from './liveNotice.module.css'

interface LiveNoticeProps {
  /** Whether the bay's events come; nothing while the connection is being made. */
  isLive?: boolean
  /** The state of the bay couldn't be read. */
  isStale: boolean
  /** The page draws its header itself. */
  belowHeader?: boolean
}

/** Tells that what is on the screen may be a few seconds old, or older. */
export function LiveNotice({ isLive, isStale, belowHeader }: LiveNoticeProps) {
  if (isLive !== false && !isStale) return null
  return (
    <p className={`${styles.notice} ${belowHeader ? styles.below : ''}`} role="status">
      {isStale ? '网络不稳定，正在重新连接…' : '实时连接已断开，状态更新会慢几秒'}
    </p>
  )
}
