/*
 * Shows the levels as a row of steps and marks those up to the given index as reached.
 */
import { IconCirclesFilled } from '@tabler/icons-react'
import type { IVipLevelInfo } from '@/api/member'
import styles from './levelCard.module.css'

interface LevelProgressProps {
  /**
   * With index 1, the first two steps are marked; without an index, the first one is.
   */
  currentIndex?: number
  config: IVipLevelInfo[]
}

export const LevelProgress = ({ currentIndex = 0, config }: LevelProgressProps) => (
  <ol className={styles.steps}>
    {config.map(({ level, vipName }, index) => (
      <li key={level} className={currentIndex >= index ? styles.reached : undefined}>
        <IconCirclesFilled aria-hidden />
        {vipName}
      </li>
    ))}
  </ol>
)
