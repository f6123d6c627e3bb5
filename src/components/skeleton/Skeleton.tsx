import { drawnLength } from '@/platform/device'
import styles from './skeleton.module.css'

interface SkeletonProps {
  /** In px of the design. Without a width the skeleton fills its parent. */
  width?: number
  height?: number
}

export const Skeleton = ({ width, height = 16 }: SkeletonProps) => (
  <span
    className={`${styles.skeleton} ${width ? '' : styles.filling}`}
    style={width ? { width: drawnLength(width), height: drawnLength(height) } : undefined}
    role="img"
    aria-label="加载中"
  />
)
