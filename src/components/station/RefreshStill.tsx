/*
 * A button to ask for a new picture of the queue. While isRefreshing is set only the icon's class
 * changes; the button itself still takes taps.
 */
import { IconRefresh } from '@tabler/icons-react'
import styles from './refreshStill.module.css'

interface RefreshStillProps {
  isRefreshing: boolean
  onClick: () => void
}

export const RefreshStill = ({ isRefreshing, onClick }: RefreshStillProps) => (
  <button type="button" className={styles.refresh} onClick={onClick}>
    <span>
      <IconRefresh stroke={2} className={isRefreshing ? styles.turning : undefined} aria-hidden />
      刷新排队视频
    </span>
  </button>
)
