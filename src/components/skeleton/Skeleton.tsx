import { drawnLength } from '@/platform/device'
import styles from './skeleton.module.css'

interface SkeletonProps {
  /** Units of the drawing; without a width it fills what it lies in. */
  width?: number
  height?: number
}

/** Keeps the place of what is still loading. */
export const Skeleton = ({ width, height = 16 }: SkeletonProps) => (
  <span
    className={`${styles.skeleton} ${width ? '' : styles.filling}`}
    style={width ? { width: drawnLength(width), height: drawnLength(height) } : undefined}
    role="img"
    aria-label="加载中"
  />
)
