/*
 * Frames the picker of car types and covers the time before it can be used, with placeholders or a
 * button to try again.
 */
import type { ComponentProps } from 'react'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { CarModePicker } from './CarModePicker'
import styles from './order.module.css'

/**
 * Taken from the picker's own props, so both stay in step; only modeList becomes optional.
 */
interface CarTypeCardProps extends Omit<ComponentProps<typeof CarModePicker>, 'modeList'> {
  /** Absent while they load. */
  modeList?: ComponentProps<typeof CarModePicker>['modeList']
  /** There when they couldn't be loaded. */
  retry?: () => void
}

/**
 * retry comes first, even if a list is there. An empty list still counts as loaded and goes to the
 * picker.
 */
export const CarTypeCard = ({ modeList, retry, ...picker }: CarTypeCardProps) => (
  <section className={styles.card}>
    <h2>
      请选择车型分类<small>车型准备，设备轨迹更吻合</small>
    </h2>
    {retry ? (
      <button type="button" className={styles.failed} onClick={retry}>
        车型加载失败，点击重试
      </button>
    ) : modeList ? (
      <CarModePicker modeList={modeList} {...picker} />
    ) : (
      <div className={styles.places}>
        {[1, 2, 3].map(place => (
          <Skeleton key={place} width={104} height={74} />
        ))}
      </div>
    )}
  </section>
)
