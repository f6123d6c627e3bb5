import { pxTransform } from '@/platform/device'
import styles from './skeleton.module.css'

interface SkeletonProps {
  /** Units of the drawing. */
  width: number
  height?: number
}

/** Keeps the place of a text that is still loading. */
export const Skeleton = ({ width, height = 16 }: SkeletonProps) => (
  <span
    className={styles.skeleton}
    style={{ width: pxTransform(width), height: pxTransform(height) }}
    role="img"
    aria-label="加载中"
  />
)
